namespace gameMainParts;

/// <summary>The ring below a character who jumps a second time in the air.</summary>
internal static class JumpWave
{
    /// <param name="place">Game coordinates.</param>
    /// <param name="rotate">Degrees; the ring of a moving character leans that way.</param>
    public static void Show(Vector3 place, float rotate, bool upright)
    {
        if (ZQResources.Load<Node>(upright ? "effect/jumpWave/jumpWave" : "effect/jumpWave/jumpWave_naname")?.Copy() is { } wave)
        {
            wave.Position = place.Mirrored();
            wave.Euler = new(0, upright ? 0 : -rotate, 0);
            wave.Add<AutoDestroyParticle>();
        }
    }
}
