namespace yxMobile;

public sealed class LeftLogEmoteFlame2 : EmoteFlame
{
    private LeftLogEmoteFlame2(Slide slide, MainScreen_LeftLogChat panel) : base(slide, panel) { }
    public static LeftLogEmoteFlame2 Create(Node corner, MainScreen_LeftLogChat panel)
    {
        Slide slide = Slide.Create(corner, "Emotes", 1);
        return slide.Node.Add(new LeftLogEmoteFlame2(slide, panel));
    }
    public override void FocusSet(bool set) => NotBuilt.Yet();
    protected override void Init() => NotBuilt.Yet();
    public void EmoteHistoryUpdate() => NotBuilt.Yet();
    public void SetIsShortcutEmote() => NotBuilt.Yet();
    public bool CloseRegistWindow() => NotBuilt.Yet<bool>();
}
