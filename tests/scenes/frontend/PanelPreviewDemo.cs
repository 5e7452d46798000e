using Kit;
using orv3DEngine;
using Scenes.World;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A character between the widgets of a panel that cuts it off at its edges.</summary>
public sealed class PanelPreviewDemo : Demo
{
    private const int Width = 360, Height = 300;

    private CharaViewRenderPanel _preview = null!;

    public override void Build()
    {
        Troupe troupe = null!;
        Until("in its panel", () =>
        {
            Node root = Sample.OpenOverLand("en").Add("View").Panel(100).Node;
            root.Plate(Width, Height);
            Panel window = root.Add("Window").Panel(101).At(0, 0, Width, Height);
            window.Clips = true;
            Node holder = window.Node.Add("Holder");
            Node scaler = holder.Add("ModelScaler");
            _preview = holder.Add(new CharaViewRenderPanel { m_modelParent = scaler, m_modelClip = holder.Add<CharaViewModelClip>() });
            _preview.m_rotModel.Y = 180;
            troupe = Troupe.Open();
            ORVPlayerCharacter person = troupe.Person(seed: 2, Vector3.Zero);
            _preview.AttachModel(person);
        }, () => troupe.IsReady);
        Step("whole", static () => { });
        Step("near, and cut above", () => _preview.ZoomCameraForSlider(0.3f));
        Step("cut at the side", () => _preview.DragCamera(new(150, -60)));
    }
}
