using Kit;
using Scenes.Drawing;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A pad points at a board in the world.</summary>
public sealed class BeamCursorDemo : Demo
{
    public override void Build()
    {
        Skin.Wear("ja");
        var meadow = new Meadow(trees: 4);
        Camera camera = meadow.Camera;
        camera.Node.Position = new(0, 40, -80);
        camera.Node.Euler = new(0, 0, 0);
        _ = new Node("BeamCursorRoot");
        Node board = new Facets().Box(default, new(120, 70, 4), Colour.Hex("2A3368")).ToNode("board");
        (board.Position, board.Layer, board.Tag) = (new(0, 60, 60), 8, "VideoBoard");
        board.Euler = new(0, 25, 0);
        board.Add(new Collider { Size = new(120, 70, 4) });
        BeamCursorControl beam = camera.Node.Add(new BeamCursorControl { m_cursorPrefab = Template.Find("Field/BeamCursor") });
        Step("without a pad", static () => { });
        Check("nothing", () => beam.hitObj is null);
        Step("with a pad", () =>
        {
            RawInput.InjectPad(GamePadKind.Xbox);
            InputPoller.UpdateEvent();
            beam.SetAutoCursor(false);
        });
        Check("the board", () => beam.hitObj == board);
    }
}
