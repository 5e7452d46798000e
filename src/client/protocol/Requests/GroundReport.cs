namespace yxMobile;

/// <summary>What the client knows of the ground below a character. The server checks movement with it.</summary>
/// <param name="Found">There is ground at all.</param>
/// <param name="Mesh">The height of what lies over the ground.</param>
internal readonly record struct GroundReport(bool OnGround, bool Found, float Height, float Mesh);
