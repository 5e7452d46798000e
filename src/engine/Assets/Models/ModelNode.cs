namespace Engine;

/// <param name="Parent">Its place in the file's list, or -1.</param>
internal sealed record ModelNode(string Name, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale, Mesh? Mesh);
