namespace Engine;

/// <summary>The steps that run from lists; the names are those of the operations of <see cref="Behaviour"/>.</summary>
[Flags]
internal enum StepKinds
{
    None = 0, Started = 1, Frame = 2, LateFrame = 4, FixedFrame = 8, CameraWillDraw = 16, CameraDrew = 32,
}
