/*
 * Covers the screen with a single coloured box. The template registered at module load builds it;
 * Created then hangs it under the UI root, anchors it there and hides it, so nothing shows until
 * SetActive(true).
 */
using System.Runtime.CompilerServices;

namespace cutscene;

/// <summary>A colour over the whole screen.</summary>
public sealed class CutsceneFadeScreenControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Cutscene/FadeScreen";

    /// <summary>Over every window, the talk's included.</summary>
    private const int Depth = 8000;

    public required Box m_sprite;

    public void SetActive(bool active) => Node.Active = active;

    public void SetColor(Colour colour) => m_sprite.Colour = colour;

    /// <summary>
    /// Relative to the present depth, so repeated calls add up: LowerBy(1) turns 8000 into 7999,
    /// behind an instance still at 8000.
    /// </summary>
    public void LowerBy(int depth) => Node.Get<Panel>()!.Depth -= depth;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(Depth);
        Box colour = root.Add("Colour").Add(new Box { Colour = Tones.Curtain });
        root.Add(new CutsceneFadeScreenControl { m_sprite = colour });
    });

    protected override void Created()
    {
        Node? root = ZQUITools.FindUIRoot(false);
        Node.SetParent(root);
        Node.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        m_sprite.AnchorTo(root);
        Node.Active = false;
    }
}
