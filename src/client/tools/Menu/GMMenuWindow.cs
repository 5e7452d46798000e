namespace yxMobile;

/// <summary>The commands of game masters, as a tree.</summary>
public sealed partial class GMMenuWindow : BaseFrameBehaviour
{
    /// <param name="menuId">The entry whose children it shows first.</param>
    /// <returns>Null without the permission.</returns>
    public static GMMenuWindow? CreateWindow(MultiKeyInput keyInput, GameMenu.MenuData[] menuData, int menuId, Action back, Action close) =>
        NotBuilt.Yet<GMMenuWindow?>();
}
