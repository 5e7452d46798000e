namespace yxMobile;

public sealed class LeftLogEmoteFlame : EmoteFlame
{
    private LeftLogEmoteFlame(Slide slide, MainScreen_LeftLogChat panel) : base(slide, panel) { }
    public static LeftLogEmoteFlame Create(Node corner, MainScreen_LeftLogChat panel)
    {
        Slide slide = Slide.Create(corner, "EmotePages", 1);
        return slide.Node.Add(new LeftLogEmoteFlame(slide, panel));
    }
    public override void FocusSet(bool set) => NotBuilt.Yet();
    protected override void Init() => NotBuilt.Yet();
    public void OnChange() => NotBuilt.Yet();
}
