/*
 * Asks for new equipment and new dress-up; both answers come from NotBuilt.Yet.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    public bool HasNewEquipment() => NotBuilt.Yet<bool>();

    public bool HasNewDressUp() => NotBuilt.Yet<bool>();
}
