namespace Widgets;

/// <summary>What a widget shows, as rectangles with a piece of a texture and a colour. A widget keeps its own.</summary>
public sealed class Quads
{
    /// <summary>Vertices, four for each quad: lower left, upper left, upper right, lower right.</summary>
    public int Count => NotBuilt.Yet<int>();

    /// <summary>The quads after this show pieces of that texture; null gives plain colour.</summary>
    /// <param name="premultiplied">The texture's colours are already multiplied with their alpha, as atlases are.</param>
    public void Use(Texture? texture, bool premultiplied = false) => NotBuilt.Yet();

    /// <param name="place">In units around the widget's node.</param>
    /// <param name="uv">0 to 1 from the texture's lower left; a negative size mirrors.</param>
    public void Add(RectF place, RectF uv, Colour colour) => NotBuilt.Yet();

    /// <summary>Any four corners, in the order of <see cref="Count"/>.</summary>
    public void Add(ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> uvs, Colour colour) => NotBuilt.Yet();

    /// <summary>Moves a vertex that is already there, for <see cref="Widget.AfterQuads"/>.</summary>
    public void Move(int vertex, Vector2 by) => NotBuilt.Yet();

    public void Clear() => NotBuilt.Yet();
}
