namespace Scenes.Devices;

/// <summary>Goes round the middle of the world, once in three seconds.</summary>
internal sealed class Circling : Behaviour
{
    protected override void Frame()
    {
        float angle = (float)FrameTime.Now * 2;
        Node.Position = new(MathF.Sin(angle) * 200, 0, MathF.Cos(angle) * 200);
    }
}
