/*
 * Places a hundred name labels in the world and draws them with a second camera that sees only
 * their layer. Face turns and scales the boards for that camera, and a check wants them all in one
 * draw call. The last step replaces this with a fixed tilt and scale, so the perspective shows
 * again.
 */
using Kit;

namespace Scenes.Widgets;

/// <summary>Names in the world: widgets seen by a camera with perspective, each as large on the screen as in a window.</summary>
public sealed class BoardsDemo : Demo
{
    /// <summary>
    /// The boards' layer and the bit in the camera's mask must both come from this number, or the
    /// names are not seen.
    /// </summary>
    private const int WorldInterface = 17;

    private readonly List<Node> _boards = [];

    public override void Build()
    {
        Skin.Wear("ja");
        Camera world = new Node("world") { LocalPosition = new(0, 300, -900), LocalEuler = new(15, 0, 0) }.Add<Camera>();
        world.Background = Colour.Hex("9AD466");
        // As a child of the world camera it shares its view, and clearing only depth keeps the
        // world's picture behind the names.
        Camera camera = new Node("Camera", world.Node).Add(new Camera { Depth = 10, Clear = ClearMode.DepthOnly, Mask = 1u << WorldInterface, Far = 6000 });
        UiPainter painter = camera.Node.Add<UiPainter>();
        var boards = new Node("UI Root 3D") { Layer = WorldInterface };
        boards.Panel();
        Step("a hundred names", () =>
        {
            for (int i = 0; i < 100; i++)
            {
                Node board = boards.Add("board");
                // Ten to a row: board 37 stands at x = 7 * 200 - 900 = 500 and z = 3 * 300 = 900.
                board.LocalPosition = new(i % 10 * 200 - 900, 0, i / 10 * 300);
                Label name = board.Label(17, -i, i % 2 == 0 ? $"リネア {i}" : $"Beryl {i}");
                name.Effect = TextEffect.Outline;
                name.EffectColour = SampleLook.Ink;
                _boards.Add(board);
            }
            Face(camera);
        });
        Check("in one draw call", () => painter.Statistics.Draws == 1);
        Step("tilted ones keep their perspective", () =>
        {
            foreach (Node board in _boards)
            {
                board.LocalEuler = new(60, 0, 0);
                board.LocalScale = new(3, 3, 3);
            }
        });
    }

    /// <summary>One unit of each board covers one pixel.</summary>
    private void Face(Camera camera)
    {
        foreach (Node board in _boards)
        {
            board.Rotation = camera.Node.Rotation;
            // Measures how many pixels one world unit along the camera's up covers at the board;
            // the scale is the inverse, so 0.5 pixels give a scale of 2. The board's own scale
            // plays no part, so calling it again gives the same result.
            float pixels = camera.WorldToScreen(board.Position + camera.Node.Up).Y - camera.WorldToScreen(board.Position).Y;
            board.LocalScale = new(1 / pixels);
        }
    }
}
