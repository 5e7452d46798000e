/*
 * Wraps an icon button whose id is the game menu's own, so that clicks and the enabled state go
 * straight to that menu. AddInfo, called after creation, adds a plate of quest text that reacts to
 * clicks like the icon. Frame then copies the owner's text to it and switches the guide arrow.
 */
namespace yxMobile;

/// <summary>One icon of the shortcut menu. That of the quests has the tracked quest's progress beside it.</summary>
public sealed class ShortcutMenuIcon : Behaviour
{
    private const int InfoWidth = 240;

    public readonly int m_id;
    public readonly ZQUIKeyNavigation m_keyNavigation;

    private readonly ShortcutMenuControl m_owner;
    private readonly Button m_iconButton;
    private readonly Node m_naviCursorObj;
    /// <summary>
    /// Null unless AddInfo was called; Frame takes that as the sign that there is no plate or arrow
    /// to update.
    /// </summary>
    private Label? m_infoLabel;
    private Node? m_infoLabelSprite;

    private ShortcutMenuIcon(Button button, ShortcutID id, ShortcutMenuControl owner)
    {
        m_id = (int)id;
        m_owner = owner;
        m_iconButton = button;
        m_keyNavigation = button.Node.Get<ZQUIKeyNavigation>()!;
        m_naviCursorObj = button.GuideCursor().Cursor;
        button.OnClick.Add(OnClickIcon);
    }

    public enum ShortcutID
    {
        Auto = -1, Quest = GameMenu.SHORTCUT_ID_ADVNOTE, Navi = GameMenu.SHORTCUT_ID_OPERATION_NAVI
    }

    public void OnClickIcon()
    {
        // Gives up the tab focus before the menu acts on the click.
        m_owner.ClearTabFocus();
        GameMenu.resetCharacterControllerEvent();
        Game.m_gameMenu.OnClickShortcutMenu(m_id);
    }

    internal static ShortcutMenuIcon Create(Flow row, ShortcutID id, string glyph, ShortcutMenuControl owner)
    {
        // The id's name becomes the name of the button, for example "Quest".
        Button button = row.IconButton($"{id}", glyph).InField();
        return button.Node.Add(new ShortcutMenuIcon(button, id, owner));
    }

    /// <summary>A click on the plate does what one on the icon does.</summary>
    internal void AddInfo(Flow place)
    {
        Flow plate = place.Column("QuestInfo").On(Ground.Plate).Wide(InfoWidth);
        m_infoLabel = plate.Paragraph("Text", style: TextStyle.Small);
        m_infoLabelSprite = plate.Node;
        plate.Widget.Click(OnClickIcon);
        // Hidden until Frame finds a quest text that is not empty.
        plate.SetShown(false);
    }

    protected override void Frame()
    {
        // Asked in each frame, so the icon follows the menu without being told of changes.
        m_iconButton.IsEnabled = Game.m_gameMenu.IsEnabledShortcutMenu(m_id);
        if (m_infoLabel is not null)
        {
            m_infoLabel.Text = m_owner.m_questInfo;
            m_infoLabelSprite?.Active = m_owner.m_questInfo.Length > 0;
            m_naviCursorObj.Active = Game.showQuestProgressInfoCursor() && Game.m_controlMode != GameDataSet.CTRLMODE_AREAWARP;
        }
    }
}
