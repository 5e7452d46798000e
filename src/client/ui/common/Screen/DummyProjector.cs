namespace yxMobile;

/// <summary>How wide the round shadow below a figure falls.</summary>
[Spare]
public sealed class DummyProjector : Behaviour
{
    /// <summary>Degrees.</summary>
    public float fieldOfView = 60;

    public float aspectRatio = 1;
}
