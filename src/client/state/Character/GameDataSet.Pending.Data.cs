/*
 * Returns the negation of NotBuilt.Yet, whichever item is passed.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    public bool checkItemBuffLine(ItemDataSet item) => !NotBuilt.Yet<bool>();
}
