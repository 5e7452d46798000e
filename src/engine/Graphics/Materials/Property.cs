namespace Engine;

/// <summary>The number that stands for the name of a material's property. Keep it where it is used every frame.</summary>
public readonly struct Property
{
    private static readonly Dictionary<string, int> s_ids = [];
    private static readonly List<string> s_names = [];
    private static readonly Dictionary<int, Property> s_places = [];

    /// <summary>Two names for one thing: materials from different hands use both.</summary>
    private static readonly Dictionary<string, string> s_aliases = new() { ["Main Color"] = "_Color", ["_FogCol"] = "_FogColor" };

    private Property(int id) => Id = id;

    public int Id { get; }

    public string Name
    {
        get
        {
            lock (s_ids)
            {
                return s_names[Id];
            }
        }
    }

    /// <summary>For a texture: the vector with its scale (x, y) and offset (z, w).</summary>
    internal Property Placement
    {
        get
        {
            lock (s_ids)
            {
                if (!s_places.TryGetValue(Id, out Property place))
                {
                    s_places[Id] = place = Of(s_names[Id] + "_ST");
                }
                return place;
            }
        }
    }

    /// <summary>Any thread: packages are read on workers.</summary>
    public static Property Of(string name)
    {
        lock (s_ids)
        {
            if (!s_ids.TryGetValue(name, out int id))
            {
                if (s_aliases.TryGetValue(name, out string? real))
                {
                    id = Of(real).Id;
                }
                else
                {
                    id = s_names.Count;
                    s_names.Add(name);
                }
                s_ids[name] = id;
            }
            return new(id);
        }
    }

    public static implicit operator Property(string name) => Of(name);

    public override string ToString() => Name;
}
