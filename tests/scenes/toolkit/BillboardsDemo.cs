/*
 * Sets up name boards in a world and checks how three ways of scaling and the turning to the
 * camera behave at different distances. The boards have a layer and a camera of their own, and
 * that camera hangs on the land's camera and moves with it. A fade is then drawn by hand to its
 * middle, to check that it covers the screen.
 */
using Kit;
using Scenes.World;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>Names in the world that turn to the camera and keep their size, each in its way, and a fade over all.</summary>
public sealed class BillboardsDemo : Demo
{
    private const int WorldInterface = 17;

    public override void Build()
    {
        Skin.Wear("ja");
        var land = new Land(new(0, 50, -160), 0);
        Camera eye = new Node("Boards", land.Camera.Node)
            .Add(new Camera { Depth = 10, Clear = ClearMode.DepthOnly, Mask = 1u << WorldInterface, Fov = land.Camera.Fov, Far = 6000 });
        // Takes the boards' layer from the land's camera, so that they are drawn once, by the
        // camera above.
        land.Camera.Mask &= ~(1u << WorldInterface);
        eye.Node.Add<UiPainter>();
        UiRoot.Open();
        var boards = new Node("UI Root 3D") { Layer = WorldInterface };
        boards.Panel();
        Node Board(string text, float x, float z, ZQBillboard? sizes)
        {
            Node board = boards.Add("board");
            // Farther boards stand higher, so that nearer ones do not hide them: z = 300 gives a
            // height of 100.
            board.Text("Name", text, TextStyle.Title, Tones.OnInk.Main).Outlined();
            (board.Position, board.LocalScale) = (land.Middle + new Vector3(x, 50 + z / 6, z), new(0.3f));
            board.Add(new ZQCameraBillboard { m_targetCamera = eye });
            return sizes is null ? board : board.Add(sizes).Node;
        }
        Node[] plain = [Board("むきだけ turns", -70, 0, null), Board("むきだけ turns", -140, 300, null)];
        Node[] same = [Board("おなじ大きさ same size", 0, -40, new ZQScaleBillboard { m_targetCamera = eye }),
            Board("おなじ大きさ same size", 0, 400, new ZQScaleBillboard { m_targetCamera = eye })];
        Node far = Board("かぎりまで up to a limit", 60, 700, new ZQLimitScaleBillboard { m_targetCamera = eye });
        Step("from the front", static () => { }, 0.1);
        // The limited board stops at 0.6, twice its first scale of 0.3, although it is the
        // farthest.
        Check("the far one is larger in the world", () => same[1].LocalScale.X > 3 * same[0].LocalScale.X && far.LocalScale.X == 0.6f);
        Step("from the side", () =>
        {
            land.Camera.Node.Position = land.Middle + new Vector3(110, 70, -170);
            land.Camera.Node.LookAt(land.Middle + new Vector3(0, 70, 120));
        }, 0.1);
        // For unit vectors a product above 0.999 means less than about 2.6 degrees apart.
        Check("they have turned", () => Vector3.Dot(plain[0].Forward, eye.Node.Forward) > 0.999f);
        var fade = new UI_EffectFade();
        Step("half way into the dark", () =>
        {
            fade.SetColor(Tones.InkEdge);
            fade.Clear(UI_EffectFade.EF_TYPE_FADEOUT, 10);
            fade.Start();
            // Five draws of a fade of ten give an alpha of about 0.5, the middle of the range
            // checked below.
            for (int i = 0; i < 5; i++)
            {
                fade.Draw();
            }
        }, 0.1);
        Check("it covers all", () => ZQUITools.FindChild(null, "FadeImage(Clone)")!.Get<Widget>() is { Alpha: > 0.45f and < 0.55f, Width: > 1280 });
    }
}
