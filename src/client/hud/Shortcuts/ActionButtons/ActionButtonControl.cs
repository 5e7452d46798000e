namespace yxMobile;

/// <summary>The action button with what belongs to it, and the jump button. What a press does is the input controller's matter.</summary>
public sealed class ActionButtonControl : Behaviour
{
    private const int MainSize = 108, JumpSize = 72;

    /// <summary>The game menu sets both.</summary>
    public bool dispFlag, enabelFlag = true;

    private readonly Node m_mainButtonObj, m_jumpButtonObj;
    private readonly Sprite m_jumpIcon;

    private ActionButtonControl(MainScreen screen)
    {
        Flow place = screen.ActionPlace;
        MainScreenShowPadIconController badges = screen.showPadIconController;
        Button jump = place.IconButton("Jump", "glyph_chevron-double-up", size: JumpSize).Aligned(Pivot.Bottom).InField().Silent();
        jump.Node.Add<JumpButtonController>();
        badges.m_jumpIcon = jump.PadBadge(DisplayKeyCode.KEY_JUMP);
        m_jumpButtonObj = jump.Node;
        m_jumpIcon = jump.IconOf();

        Flow main = place.Pile("MainButton").Aligned(Pivot.Bottom);
        m_mainButtonObj = main.Node;
        Sprite face = main.Icon("Action", "BT_OP_ACTION", MainSize);
        face.Node.Add(new ActionButtonType(face));
        badges.m_mainActionIcon = face.PadBadge(DisplayKeyCode.KEY_SELECT);
        actionButtonEffect = place.Node.Add(new ActionButtonEffect(face));

        // The kind of target has a button of its own on the main screen.
        foreach (ActionButtonSub.ButtonSubType type in new[] { ActionButtonSub.ButtonSubType.Skill, ActionButtonSub.ButtonSubType.Item })
        {
            place.Node.Add(new ActionButtonSub(screen.SubButtonPlace, type, m_mainButtonObj));
        }
        place.Node.Add(new ActionButtonInfo(screen.ActionInfoPlace));
        m_mainButtonObj.Active = m_jumpButtonObj.Active = false;
    }

    public bool disp => dispFlag && enabelFlag;

    public ActionButtonEffect actionButtonEffect { get; }

    public static ActionButtonControl Create(MainScreen screen) => screen.ActionPlace.Node.Add(new ActionButtonControl(screen));

    /// <summary>The buttons follow their corner by themselves.</summary>
    public void rotateSetting()
    {
    }

    /// <summary>The button is on the screen, and no picture is being taken.</summary>
    internal static bool IsInView(GameDataSet game) => game.m_gameMenu.m_actionButtonControl?.disp == true && !game.m_ScreenShotControl.isHideUI();

    protected override void Frame()
    {
        m_mainButtonObj.Active = m_jumpButtonObj.Active = disp;
        m_jumpIcon.Colour = Game.isBattleMode() ? Tones.Greyed : Tones.AsDrawn;
    }
}
