/*
 * Shows a character first inside a clipping panel, where it is zoomed, dragged and replaced, and
 * then through the shared render texture. Both ways take their person from one Troupe, which the
 * first step opens and the later ones reuse. SharedPicture does the second way: it attaches the
 * model when it is created and draws it anew in each frame.
 */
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
        // Filled by the first action and read by the conditions and later steps, so that action
        // has to run before them.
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
        Until("another one", () =>
        {
            // The first preview is hidden before the second person is made, which never enters the
            // panel.
            _preview.Node.Active = false;
            troupe.Person(seed: 5, Vector3.Zero);
        }, () => troupe.IsReady);
        Step("in a picture of its own", () =>
        {
            // The last member is the person with seed 5. It has to be fetched before Clear empties
            // the list.
            ORVPlayerCharacter person = troupe.Members[^1];
            troupe.Members.Clear(); // the view drives it now
            var engine = new ZQ3DEngine_adapter();
            engine.initialize(new Graphics3D());
            // The engine and the camera node are in place before SharedPicture is added, because
            // its Created already makes the view and attaches the model.
            InstanceManager.getInstance().setInstance(engine, INSTANCEID.ORV3DENGINE);
            new Node(RenderTextureCamera.CameraName).Add(new Camera { Enabled = false });
            new Node("view").Add(new SharedPicture { Model = person });
        }, 1);
    }

    /// <summary>Shows a model through the texture that the whole game shares.</summary>
    private sealed class SharedPicture : Behaviour
    {
        private readonly CCharacterView _view = new();
        private readonly Graphics3D _graphics = new();
        private Picture _picture = null!;

        public required ORVPlayerCharacter Model { get; init; }

        protected override void Created()
        {
            _view.cleanup();
            _view.create(Width, Width);
            _view.attachModel(Model);
            // The view is 360 by 360 and the picture 300 by 300; both are square, so the model is
            // scaled down without distortion.
            _picture = Scene.Find("View")!.Picture(null, depth: 5).At(0, 0, Height, Height);
        }

        protected override void Frame()
        {
            _view.proceed(FrameTime.Delta);
            _view.draw(_graphics, 0, 0, 0, 0);
            // Read after the draw in each frame, so a replaced image is picked up; while there is
            // none, the picture has no texture.
            _picture.Texture = RenderModel2D.Main.Image?.texture;
        }
    }
}
