namespace zq3d;

/// <summary>Describes a face that a player has made. The fields are the keys of its JSON file.</summary>
public sealed class UgcFaceData
{
    /// <summary>The type of a face that brings its own mesh.</summary>
    public const int WithMesh = 2;

    public int VERSION;
    public int FACE_TYPE;
    public int FACE_ANIMATION_TYPE;

    /// <summary>For each material of the face, the place that it moves to.</summary>
    public int[]? FACE_MAPPING;
}
