namespace ContentBuilder.Models.Props;

public static class Rocks
{
    public static Shape Make(int seed, double size) =>
        Solids.Blob(size, size * 0.72, size * 0.86, Paint.Rock, rough: 0.34, seed: seed).TurnedY(seed).Moved(0, size * 0.22, 0).Varied(seed, 0.05);
}
