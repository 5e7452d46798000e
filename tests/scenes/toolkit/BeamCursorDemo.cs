/*
 * Builds a small world with one board and a camera that carries the beam cursor, and checks what
 * the beam hits. Without a pad it must hit nothing; after a pad has been injected it must find the
 * board.
 */
using Kit;
using Scenes.Drawing;
using Scenes.World;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A pad points at a board in the world.</summary>
public sealed class BeamCursorDemo : Demo
{
    public override void Build()
    {
        Skin.Wear("ja");
        var land = new Land(new(0, 40, -80), 0);
        Camera camera = land.Camera;
        _ = new Node("BeamCursorRoot");
        Node board = new Facets().Box(default, new(120, 70, 4), Colour.Hex("2A3368")).ToNode("board");
        (board.Position, board.Layer, board.Tag) = (land.Middle + new Vector3(0, 60, 60), 8, "VideoBoard");
        board.Euler = new(0, 25, 0);
        // As large as the drawn box, so that the beam can hit what is seen.
        board.Add(new Collider { Size = new(120, 70, 4) });
        BeamCursorControl beam = camera.Node.Add(new BeamCursorControl { m_cursorPrefab = Template.Find("Field/BeamCursor") });
        Step("without a pad", static () => { });
        Check("nothing", () => beam.m_hitObj is null);
        Step("with a pad", () =>
        {
            RawInput.InjectPad(GamePadKind.Xbox);
            // Polls at once, so that the injected pad is known before the cursor is set.
            InputPoller.UpdateEvent();
            beam.SetAutoCursor(false);
        });
        Check("the board", () => beam.m_hitObj == board);
    }
}
