namespace ContentBuilder.Models.Files;

/// <summary>
/// The corners and triangles of one part of a mesh. The last corner of each triangle carries the facet's normal and colour; all others are
/// shared with the neighbours. That takes a third of the corners that facets would need alone.
/// </summary>
internal sealed class Corners
{
    private readonly record struct Place(Vector3 Position, Vector2 Uv, Vector2 Uv2, int Bones);

    private readonly Dictionary<Place, List<int>> _at = [];
    private readonly List<Place> _places = [];
    private readonly List<(Vector3 Normal, Vector4 Colour)?> _facets = [];
    private readonly Dictionary<string, int> _boneSets = [];
    private readonly List<Influence[]> _bones = [];

    public Corners(IEnumerable<Face> faces)
    {
        foreach (Face face in faces)
        {
            Add(face);
            if (face.TwoSided && face.Finish != Finish.Blade)
            {
                Add(face.Turned());
            }
        }
    }

    public List<int> Triangles { get; } = [];
    public int Count => _places.Count;
    public IEnumerable<Vector3> Positions => _places.Select(static p => p.Position);
    public IEnumerable<Vector2> Uv => _places.Select(static p => p.Uv);
    public IEnumerable<Vector2> Uv2 => _places.Select(static p => p.Uv2);
    public IEnumerable<Influence[]> Bones => _places.Select(p => _bones[p.Bones]);
    public IEnumerable<Vector3> Normals => _facets.Select(static f => f?.Normal ?? Vector3.UnitY);
    public IEnumerable<Vector4> Colours => _facets.Select(static f => f?.Colour ?? Vector4.One);

    private void Add(Face face)
    {
        Vector3 normal = face.Normal;
        if (normal == Vector3.Zero)
        {
            return;
        }
        var facet = (normal, new Vector4(Vector3.Clamp(face.Colour, Vector3.Zero, Vector3.One), face.Sun));
        Place[] places = [.. face.Corners.Select((c, i) => new Place(c, face.Uv?[i] ?? default, face.Uv2?[i] ?? default, BoneSet(face.Bones?[i])))];

        int own = -1, last = 0;
        for (int i = 0; i < places.Length && own < 0; i++)
        {
            own = _at.TryGetValue(places[i], out List<int>? here) ? here.FindIndex(v => _facets[v] is null || _facets[v] == facet) : -1;
            if (own >= 0)
            {
                (own, last) = (here![own], i);
            }
        }
        if (own < 0)
        {
            own = New(places[0]);
        }
        _facets[own] = facet;
        for (int i = 1; i + 1 < places.Length; i++)
        {
            Triangles.Add(Any(places[(last + i) % places.Length]));
            Triangles.Add(Any(places[(last + i + 1) % places.Length]));
            Triangles.Add(own);
        }
    }

    private int Any(Place place) => _at.TryGetValue(place, out List<int>? here) ? here[0] : New(place);

    private int New(Place place)
    {
        if (!_at.TryGetValue(place, out List<int>? here))
        {
            _at[place] = here = [];
        }
        here.Add(_places.Count);
        _places.Add(place);
        _facets.Add(null);
        return _places.Count - 1;
    }

    private int BoneSet(Influence[]? bones)
    {
        bones ??= [];
        string key = string.Join(';', bones.Select(static b => FormattableString.Invariant($"{b.Bone}{b.Weight}")));
        if (!_boneSets.TryGetValue(key, out int index))
        {
            _boneSets[key] = index = _bones.Count;
            _bones.Add(bones);
        }
        return index;
    }
}
