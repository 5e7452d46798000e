namespace ContentBuilder.Models.Files;

/// <summary>A motion with a pose for each frame.</summary>
/// <param name="Tracks">By the name of the node.</param>
public sealed record Motion(string Name, float FrameRate, int Frames, IReadOnlyDictionary<string, MotionTrack> Tracks);

/// <summary>One value a frame. What is null stays as the model has it.</summary>
/// <param name="Positions">In metres, in the space of the parent.</param>
public sealed record MotionTrack(Quaternion[]? Rotations, Vector3[]? Positions = null, Vector3[]? Scales = null);
