namespace yxMobile;

/// <summary>A small button beside the action button: for the items, the skills, or the kind of target.</summary>
public sealed class ActionButtonSub : Behaviour
{
    private const int UsableItemsPage = 2;

    /// <summary>With so few free slots the button shows how full the bag is.</summary>
    private const int FewSlots = 10;

    private readonly ButtonSubType m_buttonSubType;
    private readonly int m_menuId;
    private readonly Node m_parentObj, m_mainObj, m_naviCursorObj;
    private readonly Label? m_numLabel, m_maxLabel, m_percentLabel;
    private int m_lastNum = -1, m_lastMax = -1;

    /// <param name="parent">The button shows only while this does.</param>
    /// <param name="inPercent">The item button always tells how full the bag is, in place of a count near the end.</param>
    internal ActionButtonSub(Flow row, ButtonSubType type, Node parent, bool inPercent = false)
    {
        (m_menuId, string glyph) = type switch
        {
            ButtonSubType.Item => (MenuIds.Items, "glyph_bag-personal"),
            ButtonSubType.Skill => (MenuIds.SkillButtons, "glyph_auto-fix"),
            _ => (GameMenu.MID_TARGETBUTTON, "glyph_crosshairs-gps"),
        };
        Button button = row.IconButton($"{type}Button", glyph).InField();
        button.OnClick.Add(OnClickButton);
        m_buttonSubType = type;
        m_parentObj = parent;
        m_mainObj = button.Node;
        m_mainObj.Active = false;
        m_naviCursorObj = button.GuideCursor().Cursor;
        if (type == ButtonSubType.Item && inPercent)
        {
            m_percentLabel = button.Pinned(Pivot.Bottom).Text("Percent", style: TextStyle.Tiny);
        }
        else if (type == ButtonSubType.Item)
        {
            m_numLabel = button.Pinned(Pivot.TopRight).Badge("Used", "", Tones.Reward);
            m_maxLabel = button.Pinned(Pivot.Bottom).Badge("Full", "MAX", Tones.Danger);
        }
    }

    public enum ButtonSubType
    {
        Item, Skill, Target
    }

    /// <summary>The step of the guidance that explains this button.</summary>
    private MenuNavi.Mode Explained => m_buttonSubType == ButtonSubType.Item ? MenuNavi.Mode.ItemButton : MenuNavi.Mode.SkillButton;

    /// <param name="num">Used slots of the bag.</param>
    public void setItemNum(int num)
    {
        int capacity = Game.getItemSlotMax();
        if ((num, capacity) == (m_lastNum, m_lastMax))
        {
            return;
        }
        (m_lastNum, m_lastMax) = (num, capacity);
        bool isNearlyFull = capacity > 0 && num >= capacity - FewSlots;
        m_percentLabel?.Toned(isNearlyFull ? Tone.Bad : Tone.Main).Text = capacity > 0 ? $"{num * 100 / capacity}%" : "";
        m_numLabel?.Text = $"{num}";
        m_numLabel?.Node.Parent!.Active = isNearlyFull;
        m_maxLabel?.Node.Parent!.Active = capacity > 0 && num >= capacity;
    }

    public void OnClickButton()
    {
        MenuNavi guide = Game.m_gameMenu.m_menuNavi;
        GameMenu.characterController_touchEventclear();
        switch (m_buttonSubType)
        {
            case ButtonSubType.Target:
                MainScreen.Instance?.changeTargetController.OnClickChangeTargetMode(0);
                break;
            case var _ when guide.enable && guide.m_mode != Explained:
                break;
            case ButtonSubType.Item:
                Game.setShortcutMoveFlag(true);
                Game.openItemWindow(UsableItemsPage);
                break;
            default:
                Game.openSkillWindow();
                break;
        }
    }

    protected override void Frame()
    {
        m_mainObj.Active = m_parentObj.Active && !Game.isMenuLimit(m_menuId);
        m_naviCursorObj.Active = m_buttonSubType != ButtonSubType.Target && Game.m_gameMenu.m_menuNavi.m_mode == Explained;
        setItemNum(Game.getItemUsedSlotNum());
    }
}
