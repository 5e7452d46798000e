/*
 * Answers both static mode queries through NotBuilt.Yet, reading no state itself.
 */
namespace yxMobile;

public partial class PlayerControlData
{
    public static bool IsFixedPadMode => NotBuilt.Yet<bool>();

    public static bool IsEasyPadMode => NotBuilt.Yet<bool>();
}
