/*
 * Builds people and beasts from asset packages and starts one motion on each. Person derives
 * clothes, face, hair and things in hand from the seed by remainders, so that a seed gives the
 * same looks each time. It hangs the parts on bones through Worn, which also dyes them, and Held,
 * which finds the bone with FindBelow. Package keeps what it opens in a static dictionary that all
 * these methods share.
 */
namespace Scenes.World;

/// <summary>People and beasts out of their packages, dressed by hand: the game's own way needs a server.</summary>
public static class Cast
{
    private static readonly Dictionary<string, AssetPackage> s_packages = [];

    private static readonly Colour[] s_tones = [.. ((string[])["FFD9BA", "FFE6D2", "F2C19B", "D9A077", "B57B55", "8A5A42"]).Select(static t => Colour.Hex(t))];

    /// <summary>Kept open for all scenes, as the game's pool does.</summary>
    public static AssetPackage Package(string id) => s_packages.TryGetValue(id, out AssetPackage? known) ? known
        : s_packages[id] = AssetPackage.OpenNow(File.ReadAllBytes(Path.Combine(App.ContentFolder, "packages", id)))!;

    /// <param name="seed">Tells everything about the looks.</param>
    /// <param name="head">The number of face, hair and hair colour, in place of those of the seed.</param>
    /// <param name="motion">One of the body's motions, such as "walk".</param>
    public static Node Person(int seed, string motion, Vector3 at, float turn, int? head = null)
    {
        bool man = seed % 2 == 0;
        string name = man ? "pc01_m" : "pc01_f";
        AssetPackage body = Package(man ? "MI500000" : "MI500010");
        Node person = body.Load<Node>($"{name}_prefab")!.Copy();
        person.Name = $"person {seed}";
        person.Position = at;
        person.Euler = new(0, turn, 0);

        // Clothes run from 1 to 11, faces from 0 to 26. Seed 4 gives clothes 7, face 20 and tone
        // 2. The tone follows the face number, so a given head has the same skin on each body.
        int clothes = 1 + seed * 7 % 11, faceNumber = head ?? seed * 5 % 27, tone = faceNumber % 6;
        SkinRenderer upper = person.Child("ch1:body")!.Get<SkinRenderer>()!, lower = person.Child("ch1:leg")!.Get<SkinRenderer>()!,
            face = person.Child("ch1:face")!.Get<SkinRenderer>()!;
        upper.Mesh = body.Load<Node>($"{name}_bodyup_{clothes:000}_mesh")!.GetBelow<SkinRenderer>(true)!.Mesh;
        upper.Own[0]!.MainTexture = body.Load<Texture>($"{name}_bodyup_{clothes:000}");
        lower.Own[0]!.MainTexture = body.Load<Texture>($"{name}_bodylw_{clothes:000}");
        face.Own[0]!.MainTexture = body.Load<Texture>($"{name}_face_{faceNumber:000}");
        upper.Own[0]!.Set("_SkinBase", s_tones[tone]);
        upper.Own[0]!.Set("_SkinShadow", s_tones[tone]);
        face.Own[1]!.MainTexture = face.Own[2]!.MainTexture = body.Load<Texture>($"{name}_eye_{faceNumber:000}");

        // Hair shape and colour have different remainders, 23 and 24, so they vary apart. Seed 4
        // gives MI008120 in colour 20.
        Worn(person, "head", $"MI00{(man ? 8 : 9)}{(head ?? seed * 3) % 23:00}0", (head ?? seed * 11) % 24);
        if (seed % 3 == 0)
        {
            // The digit comes out as 0, 2 or 4: seed 3 wears MI021020, seed 6 MI021040. The dye is
            // the number of the clothes.
            Worn(person, "head", $"MI0210{seed / 3 % 3 * 2 % 5}0", clothes);
        }
        // The remainder by 5 decides what is carried: 0 and 2 get MI020000 in the right hand, 2
        // also something on the left forearm, 1 and 3 one other thing each, and 4 nothing.
        if (seed % 5 is 0 or 2)
        {
            Held(person, "item_Hand_0_R", "MI020000");
        }
        if (seed % 5 is 1 or 3)
        {
            Held(person, seed % 5 == 1 ? "item_Hand_0_R" : "item_Hand_0_L", seed % 5 == 1 ? "MI020010" : "MI020030");
        }
        if (seed % 5 == 2)
        {
            Held(person, "forearm_L", "MI020020");
        }
        ClipPlayer player = person.Get<ClipPlayer>()!;
        player.Clips = [body.Load<Clip>($"{name}.glb#{motion}")!];
        player.Play(motion);
        // People with the same motion start at different moments, or a crowd would move in step.
        player[motion]!.Time = seed * 0.37f;
        return person;
    }

    public static Node Beast(int model, string motion, Vector3 at, float turn, float time = 0)
    {
        // Model 1001 is in package MI010010, with the prefab m1001_prefab.
        AssetPackage package = Package($"MI0{model}0");
        Node beast = package.Load<Node>($"m{model}_prefab")!.Copy();
        beast.Position = at;
        beast.Euler = new(0, turn, 0);
        ClipPlayer player = beast.Get<ClipPlayer>()!;
        player.Clips = [package.Load<Clip>($"m{model}.glb#{motion}")!];
        player.Play(motion);
        player[motion]!.Time = time;
        return beast;
    }

    /// <summary>
    /// Hangs a copy of the package's prefab on the bone. First throws if no asset name has the
    /// ending; a prefab that doesn't load gives null.
    /// </summary>
    private static Node? Held(Node person, string bone, string id)
    {
        AssetPackage package = Package(id);
        Node? place = FindBelow(person, "ch1:" + bone);
        return package.Load<Node>(package.AssetNames.First(static n => n.EndsWith("_prefab.prefab", StringComparison.Ordinal)))?.Copy(place);
    }

    /// <summary>
    /// Puts the texture whose name ends in the colour number, such as _007.png, on the first
    /// material of each renderer, hidden ones too. Without a prefab the list stays empty and
    /// nothing is dyed.
    /// </summary>
    private static void Worn(Node person, string bone, string id, int colour)
    {
        List<SkinRenderer> worn = [];
        Held(person, bone, id)?.CollectBelow(worn, inactiveToo: true);
        Texture? dye = Package(id).Load<Texture>(Package(id).AssetNames.First(n => n.EndsWith($"_{colour:000}.png", StringComparison.Ordinal)));
        worn.ForEach(part => part.Own[0]!.MainTexture = dye);
    }

    /// <summary>
    /// Searches depth first, beginning with the node itself, and returns the first match or null.
    /// </summary>
    private static Node? FindBelow(Node node, string name)
    {
        if (node.Name == name)
        {
            return node;
        }
        foreach (Node child in node.Children)
        {
            if (FindBelow(child, name) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
