/*
 * Builds a dressed, moving model from a character record in two steps. IsReady asks FigurePackages
 * for body, hair and carried things, which begins their loading, and turns true once they have
 * come or failed. Make then copies the body, sets clothes, skin and face on its renderers, hangs
 * hair and things on bones, and starts the motion. Since a failed package counts as done, Make can
 * still return null after IsReady was true.
 */
using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>Makes a person as a record of the list tells: body, face, hair, clothes and what they carry.</summary>
internal static class Figure
{
    private const int Chest = 8, Legs = 9, Faces = 27, HairColours = 24, Hairs = 23, Cuts = 12;

    /// <summary>The bones for things, by their place on the model.</summary>
    private static readonly string[] s_places = ["item_Hand_0_R", "item_Hand_0_L", "forearm_R", "forearm_L", "head"];

    /// <summary>The skin of the faces goes round these.</summary>
    private static readonly Colour[] s_tones = [.. ((string[])["FFD9BA", "FFE6D2", "F2C19B", "D9A077", "B57B55", "8A5A42"]).Select(static t => Colour.Hex(t))];

    /// <summary>Begins to load what is missing.</summary>
    public static bool IsReady(CharaSelOne look)
    {
        // The single & asks for both packages even when the first is not done, so they load side
        // by side; && would fetch them one after the other.
        bool ready = FigurePackages.IsDone(Body(look)) & FigurePackages.IsDone(Hair(look));
        foreach (EquipOne thing in look.m_equip ?? [])
        {
            // The right side of &= runs even when ready is already false, so things further down
            // the list begin to load as well.
            ready &= !IsCarried(thing) || FigurePackages.IsDone(Thing(thing));
        }
        return ready;
    }

    /// <param name="motion">One of the body's motions, such as "stand".</param>
    /// <returns>Null when the packages are missing.</returns>
    public static Node? Make(CharaSelOne look, string motion)
    {
        string name = look.m_sex == 1 ? "pc01_f" : "pc01_m";
        // Only the body is indispensable. Put leaves out hair or a thing whose package is missing.
        if (FigurePackages.Find(Body(look)) is not { } body || body.Load<Node>($"{name}_prefab")?.Copy() is not { } person)
        {
            return null;
        }
        // Cut turns texture numbers 1 to 12 into 0 to 11 and others into 0. The remainder is taken
        // before Abs, so a face of -28 gives -1 and then 1, and the result stays within 0 to 26.
        int upper = Cut(look, Chest), lower = Cut(look, Legs), face = Math.Abs(look.m_face % Faces);
        SkinRenderer chest = Skin(person, "ch1:body"), legs = Skin(person, "ch1:leg"), head = Skin(person, "ch1:face");
        // Where no mesh bears this number, the chest keeps the one it came with. The legs change
        // only their texture.
        chest.Mesh = body.Load<Node>($"{name}_bodyup_{upper:000}_mesh")?.GetBelow<SkinRenderer>(true)?.Mesh ?? chest.Mesh;
        chest.Own[0]!.MainTexture = body.Load<Texture>($"{name}_bodyup_{upper:000}");
        legs.Own[0]!.MainTexture = body.Load<Texture>($"{name}_bodylw_{lower:000}");
        foreach (string tone in (string[])["_SkinBase", "_SkinShadow"])
        {
            // Chest and legs take the same tone, chosen by the face: face 8 gives tone 2 of the
            // six.
            chest.Own[0]!.Set(tone, s_tones[face % s_tones.Length]);
            legs.Own[0]!.Set(tone, s_tones[face % s_tones.Length]);
        }
        head.Own[0]!.MainTexture = body.Load<Texture>($"{name}_face_{face:000}");
        head.Own[1]!.MainTexture = head.Own[2]!.MainTexture = body.Load<Texture>($"{name}_eye_{face:000}");
        Put(person, "head", Hair(look), look.m_hairColor % HairColours);
        foreach (EquipOne thing in look.m_equip ?? [])
        {
            if (IsCarried(thing))
            {
                // Textures count from 1 in the record and from 0 in the package: 3 looks for
                // "_002.png", while 0 and 1 both look for "_000.png".
                Put(person, s_places[thing.m_attachId], Thing(thing), Math.Max(0, thing.m_texId - 1));
            }
        }
        ClipPlayer player = person.Get<ClipPlayer>()!;
        player.Clips = [body.Load<Clip>($"{name}.glb#{motion}")!];
        player.AlwaysRun = true;
        player.Play(motion);
        return person;
    }

    private static string Body(CharaSelOne look) => look.m_sex == 1 ? "MI500010" : "MI500000";

    /// <summary>
    /// Sex 1 with hair type 5 gives "MI009050". Types outside 0 to 22 take the nearest end.
    /// </summary>
    private static string Hair(CharaSelOne look) => $"MI00{(look.m_sex == 1 ? 9 : 8)}{Math.Clamp(look.m_hairType, 0, Hairs - 1):00}0";

    private static string Thing(EquipOne thing) => $"MI{thing.m_modelId:00000}0";

    /// <summary>
    /// The cast makes a negative place a huge number, so one comparison checks both ends. Clothes,
    /// at places 8 and 9, fall out here and go through Cut.
    /// </summary>
    private static bool IsCarried(EquipOne thing) => thing.m_modelId > 0 && (uint)thing.m_attachId < (uint)s_places.Length;

    /// <returns>The number of the clothes on a part of the body.</returns>
    private static int Cut(CharaSelOne look, int place) =>
        Array.Find(look.m_equip ?? [], e => e.m_attachId == place) is { m_texId: > 0 and <= Cuts and var texture } ? texture - 1 : 0;

    private static SkinRenderer Skin(Node person, string part) => person.Child(part)!.Get<SkinRenderer>()!;

    /// <summary>
    /// Hangs a copy of the package's prefab on the bone. Without package, bone or prefab the person
    /// simply goes without it.
    /// </summary>
    private static void Put(Node person, string bone, string id, int colour)
    {
        if (FigurePackages.Find(id) is not { } package || FindBelow(person, "ch1:" + bone) is not { } place
            || package.AssetNames.FirstOrDefault(static n => n.EndsWith("_prefab.prefab", StringComparison.Ordinal)) is not { } prefab)
        {
            return;
        }
        SkinRenderer? skin = package.Load<Node>(prefab)?.Copy(place).GetBelow<SkinRenderer>(true);
        // The picture is found by the end of its name, such as "_007.png" for colour 7; if there
        // is none, the prefab's own texture stays.
        if (skin is not null && package.AssetNames.FirstOrDefault(n => n.EndsWith($"_{colour:000}.png", StringComparison.Ordinal)) is { } picture)
        {
            skin.Own[0]!.MainTexture = package.Load<Texture>(picture);
        }
    }

    /// <summary>
    /// Looks at the node itself first, then depth first through its children; null when no name
    /// matches.
    /// </summary>
    private static Node? FindBelow(Node node, string name) => node.Name == name ? node : node.Children.Select(c => FindBelow(c, name)).FirstOrDefault(static n => n is not null);
}
