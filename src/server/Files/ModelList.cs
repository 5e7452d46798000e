using Wire;

namespace Server;

/// <summary>The list of all models, which the client gets too. It tells under which hats no hair fits.</summary>
public static class ModelList
{
    public const string Id = "FL000001";

    private static readonly HashSet<int> s_hidingHair = [.. Read()];

    public static bool HidesHair(int model) => s_hidingHair.Contains(model);

    private static List<int> Read()
    {
        using var bytes = new MemoryStream();
        using (Stream? file = Packages.Open(Id))
        {
            file?.CopyTo(bytes);
        }
        var list = new ByteReader(bytes.ToArray());
        var hiding = new List<int>();
        for (int left = list.I32(); left > 0 && !list.Failed; left--)
        {
            int model = list.I32();
            list.Bytes(list.U8()); // its name
            list.Bytes(list.U8()); // its hash
            if (list.U8() != 0)
            {
                hiding.Add(model);
            }
        }
        return hiding;
    }
}
