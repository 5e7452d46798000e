using System.Globalization;

namespace drawLib;

/// <summary>One icon of the main menu's layout. The entry of the menu table with the same id says what it does.</summary>
public sealed class MainMenuIconSetting
{
    /// <param name="menuID">"0x" and eight lower-case hex digits.</param>
    /// <param name="iconKey">Names its picture and its title.</param>
    public MainMenuIconSetting(string menuID, string iconKey, params MainMenuIconSetting[] children)
    {
        this.menuID = menuID;
        this.children = children;
        MenuID = int.TryParse(menuID.Replace("0x", ""), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int id) ? id : 0;
        spriteName = "BT_CMN_MENU" + iconKey;
        msgIdx = "MES_INDEX_MAIN_MENU_ICON_" + iconKey;
    }

    public string menuID { get; }

    /// <summary>0 when the text is no number.</summary>
    public int MenuID { get; }

    /// <summary>The icons of its level.</summary>
    public MainMenuIconSetting[] children { get; }

    /// <summary>Empty at the top level.</summary>
    public string parentMenuID { get; set; } = "";

    public string spriteName { get; }

    /// <summary>The label of its title in the text table.</summary>
    public string msgIdx { get; }

    public bool enabled { get; init; } = true;

    /// <summary>False shows it to developers only, in the menu's debug mode.</summary>
    public bool released { get; init; } = true;

    /// <summary>The icons' states are refreshed in every frame while this icon or its level shows.</summary>
    public bool alwaysCheckForUpdates { get; init; }

    /// <summary>It can be used while the character has fallen.</summary>
    public bool inDeadMenu { get; init; } = true;
}
