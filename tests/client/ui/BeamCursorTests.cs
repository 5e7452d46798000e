/*
 * Checks the beam cursor against a small scene: a camera node with the control, a tagged board at
 * depth 100 and a box on another layer in front of it. Each stage runs frames, then compares the
 * hit type, the hit node and whether the 3d child is active. The stages build on each other, so
 * their order matters.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;
using static gameMainParts.MyCharacterController.HitType;

namespace ClientTests;

public sealed class BeamCursorTests : Ui
{
    [Fact]
    public void It_points_at_boards_while_a_pad_is_there_and_shows_for_a_moment()
    {
        _ = new Node("BeamCursorRoot");
        var eye = new Node("eye");
        eye.Add<Camera>();
        BeamCursorControl beam = eye.Add(new BeamCursorControl { m_cursorPrefab = new("cursor", static n => n.Add(new BeamCursor3D { m_cursor3D = n.Add("3d"), m_cursor2D = n.Add("2d") })) });
        Node board = new("board") { Layer = 8, Tag = "VideoBoard", Position = new(0, 0, 100) };
        board.Add(new Collider { Size = new(200, 200, 10) });
        new Node("in front") { Layer = 3, Position = new(0, 0, 50) }.Add(new Collider { Size = new(200, 200, 10) });
        Frames(2);
        Assert.Equal((None, null, false), (beam.m_hitType, beam.m_hitObj, IsShown()));
        RawInput.InjectPad(GamePadKind.Xbox);
        InputPoller.UpdateEvent();
        beam.SetAutoCursor(true);
        Frames(2);
        Assert.Equal((SignageVideo, board, true), (beam.m_hitType, beam.m_hitObj, IsShown()));
        // The board is 10 deep around 100, so its near face, where the cursor sits, is at 95.
        Assert.Equal(95, beam.cursor!.Node.Position.Z, 2);
        Assert.True(beam.cursor.Node.Forward.Z < -0.99f, "it faces away from the board");
        Frames(12);
        Assert.False(IsShown());
        board.Layer = 7;
        Frames();
        Assert.Null(beam.m_hitObj);

        bool IsShown() => beam.cursor!.Node.Child("3d")!.Active;
    }
}
