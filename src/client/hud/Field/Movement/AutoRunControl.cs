namespace yxMobile;

/// <summary>Shows the auto-run button while it may be used.</summary>
public sealed class AutoRunControl(AutoRunIcon icon) : FieldView
{
    /// <summary>Set by the game menu.</summary>
    public bool dispFlag { get; set; }

    public static AutoRunControl Create(Flow place, MainScreenShowPadIconController padIcons)
    {
        Flow holder = place.Row("AutoRun");
        Button button = holder.IconButton("AutoRunButton", "glyph_run-fast").InField().Named(Texts.AUTO_RUN_NAME); // it does not follow the quest's arrow
        padIcons.m_autoRunIcon = button.PadBadge(DisplayKeyCode.KEY_AUTO_RUN);
        button.SetShown(false);
        return holder.Node.Add(new AutoRunControl(button.Node.Add(new AutoRunIcon(button))));
    }

    protected override void Refresh(GameDataSet game) => icon.Node.Active = dispFlag
        && !game.isOpen_ExclusiveWindow()
        && game.m_gameMenu.m_menuNavi is not { m_mode: MenuNavi.Mode.ResultWin, enable: true }
        && Walker.isAutoRunDisp();
}
