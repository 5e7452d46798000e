namespace Scenes.World;

/// <summary>Arrow keys move along the view, the page keys up and down, a drag with the right mouse button turns.</summary>
public sealed class FlyingCamera : Behaviour
{
    private const float Speed = 400, DegreesPerPixel = 0.2f;

    protected override void Frame()
    {
        float step = Speed * FrameTime.RealDelta;
        Node.Position += Node.Forward * step * Axis(KeyCode.Up, KeyCode.Down) + Node.Right * step * Axis(KeyCode.Right, KeyCode.Left)
            + Vector3.UnitY * step * Axis(KeyCode.PageUp, KeyCode.PageDown);
        if (RawInput.Key(KeyCode.Mouse1))
        {
            Node.Euler += new Vector3(-RawInput.MouseMove.Y, RawInput.MouseMove.X, 0) * DegreesPerPixel;
        }
    }

    private static float Axis(KeyCode more, KeyCode less) => (RawInput.Key(more) ? 1 : 0) - (RawInput.Key(less) ? 1 : 0);
}
