using System.Runtime.CompilerServices;

namespace cutscene;

/// <summary>Takes clicks anywhere to skip a cut-scene. It stays hidden: players use the small button in the corner.</summary>
public sealed class CutsceneSkipButton : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Cutscene/SkipButton";

    public Action<CutsceneSkipButton>? delegateOnClick { get; set; }

    public void OnClick() => delegateOnClick?.Invoke(this);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Add(new Widget()).Touch();
        CutsceneSkipButton skip = root.Add<CutsceneSkipButton>();
        root.Add<Button>().OnClick.Add(skip.OnClick);
    });

    protected override void Created()
    {
        Node? area = ZQUITools.FindUIRoot(true);
        Node.SetParent(area);
        Node.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        Node.Get<Widget>()!.AnchorTo(area);
        Node.Active = false;
    }
}
