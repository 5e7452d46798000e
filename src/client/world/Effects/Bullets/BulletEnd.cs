namespace gameMainParts;

/// <summary>The character at one end of a bullet's flight.</summary>
/// <param name="Obj">Its body, which the bullet follows.</param>
/// <param name="Height">Where hits land, above the feet.</param>
/// <param name="Pos">In the engine's space; it counts while there is no body.</param>
public readonly record struct BulletEnd(int GroupId, int Id, Node? Obj, float Height, Vector3 Pos)
{
    public Vector3 Point => (Obj.Live() && Obj.ActiveInScene ? Obj.Position : Pos) + new Vector3(0, Height, 0);
}
