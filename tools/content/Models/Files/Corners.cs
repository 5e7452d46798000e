namespace ContentBuilder.Models.Files;

/// <summary>The corners and triangles of one part of a mesh. Each facet has corners of its own, since normal and colour end at its edges.</summary>
internal sealed class Corners
{
    private readonly List<(Face Face, int Corner)> _corners = [];

    public Corners(IEnumerable<Face> faces)
    {
        foreach (Face face in faces.Where(static f => f.Normal != Vector3.Zero))
        {
            Add(face);
            if (face.TwoSided && face.Finish != Finish.Blade) // whose shader shows both sides
            {
                Add(face.Turned());
            }
        }
    }

    public List<int> Triangles { get; } = [];

    public int Count => _corners.Count;

    public T[] Each<T>(Func<Face, int, T> value) => [.. _corners.Select(c => value(c.Face, c.Corner))];

    private void Add(Face face)
    {
        int first = _corners.Count;
        for (int i = 0; i < face.Corners.Length; i++)
        {
            _corners.Add((face, i));
            if (i >= 2)
            {
                Triangles.AddRange([first, first + i - 1, first + i]);
            }
        }
    }
}
