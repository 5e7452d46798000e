/*
 * Looks for known words in a node's name and changes its materials, layer, shadows or collider, or
 * adds a child to it. ReadName runs once for each active node and tests the words one after
 * another, so several can act on the same node. Most changes go to the renderer's own material
 * copies; only the rim alters the package's shared material, and therefore goes through
 * ChangeShader, which remembers the old shader for destroyMaterials.
 */
namespace yxLibTest;

/// <summary>Words in the name of any node that change how this node is drawn. One name may hold several.</summary>
public sealed partial class MapManager
{
    private const string PooledArrow = "eff_arrow_001a_prefab";
    private const int LastBackgroundShader = 5;

    /// <summary>The fields from the word on: 0 is empty, 1 is the word. Null when the name lacks it.</summary>
    private static NameFields? FieldsFrom(string name, string word, StringComparison comparison = StringComparison.OrdinalIgnoreCase) =>
        name.IndexOf(word, comparison) is >= 0 and int start ? new(name[start..]) : null;

    /// <summary>For a word that must be followed by an underscore.</summary>
    private static NameFields? FieldsAfter(string name, string word) => FieldsFrom(name, word + "_")
        ?? (FieldsFrom(name, word) is null ? null : throw new FormatException($"\"{name}\" lacks the fields of {word}."));

    private static void AddArrow(Node node)
    {
        ResPool pool = ResPool.getCommonPool();
        if (pool.getResource(PooledArrow, REF_NAME) is not { } resource)
        {
            return;
        }
        Node? arrow = (resource as Node)?.Copy(node);
        // Only position and rotation are reset; the arrow keeps the scale of its template.
        arrow?.SetLocalPose(Vector3.Zero, Quaternion.Identity, arrow.LocalScale);
        // The pool's resource is held only while it is copied.
        pool.releaseResource(PooledArrow, REF_NAME);
    }

    private static void MakeBackground(Renderer? renderer, string shader, NameFields fields)
    {
        // Changes the first of the renderer's own materials, which destroyMaterials later
        // destroys.
        if (renderer?.Own is [{ } material, ..])
        {
            ShaderUtil.Swap(material, shader);
            material.Set("_FogCol", fields.Colour(2));
            material.Set("_FogNear", fields.Number(5));
            material.Set("_FogFar", fields.Number(6));
        }
    }

    private static void AddFlare(Node node, NameFields fields)
    {
        if (ZQResources.Load<Node>($"effect/Particle/LensFlare_{(int)fields.Number(2)}", true)?.Copy(node) is not { } sun)
        {
            return;
        }
        sun.LocalPosition = Vector3.Zero;
        sun.Layer = MapLayers.Background;
        if (sun.Get<LensFlare>() is { } flare)
        {
            // A name ending in "_sun_1" loads LensFlare_1 and falls back to 255 for the colour and
            // 60, thus 0.6, for the brightness.
            flare.Colour = fields.Colour(3, otherwise: 255);
            flare.Brightness = fields.Number(6, otherwise: 60) / 100;
        }
    }

    private static void SetLayerRecursively(Node trans, int layer)
    {
        trans.Layer = layer;
        foreach (Node child in trans.Children)
        {
            SetLayerRecursively(child, layer);
        }
    }

    private static void ReadBackground(Node node, Renderer? renderer)
    {
        // "hill_bgobj2_10_20_30_100_900" splits into seven fields, counting the empty first: the
        // colour starts at 2, fog near is 5 and fog far is 6. With fewer fields the word is
        // ignored.
        if (FieldsFrom(node.Name, "_bgobj") is { Count: > 6 } far)
        {
            // Only the first character after the word counts. 2 gives "BackGround/2", 7 is cut to
            // 5, and 0 or no digit gives plain "BackGround".
            int variant = far[1]["bgobj".Length..] is [>= '0' and <= '9' and char digit, ..] ? Math.Min(digit - '0', LastBackgroundShader) : 0;
            MakeBackground(renderer, variant == 0 ? "BackGround" : $"BackGround/{variant}", far);
            // Moves the whole subtree to the background layer, while the two words below move just
            // the node itself.
            SetLayerRecursively(node, MapLayers.Background);
        }
        foreach ((string word, string shader) in (ReadOnlySpan<(string, string)>)[("_bgcutout", "BackGroundCutout"), ("_bgalpha", "MapAlpha")])
        {
            // The word without an underscore after it throws, and mapCreate catches that, so the
            // rest of the map's setup is left out.
            if (FieldsAfter(node.Name, word) is { Count: > 6 } fields)
            {
                MakeBackground(renderer, shader, fields);
                node.Layer = MapLayers.Background;
            }
        }
    }

    private void ReadName(Node node)
    {
        string name = node.Name;
        Renderer? renderer = node.Get<Renderer>();
        if (FieldsFrom(name, "_uvscr2", StringComparison.Ordinal) is { Count: > 3 } scroll)
        {
            // Rates are written in thousandths: "_uvscr2_50_0" scrolls by 0.05 and 0.
            node.Add(new UvScroll2 { uvAnimationRate = new Vector2(scroll.Number(2), scroll.Number(3)) / 1000 });
        }
        if (name.Contains("arrow_"))
        {
            AddArrow(node);
        }
        if (name.Contains("_fogoff"))
        {
            foreach (Material? material in renderer?.Own ?? [])
            {
                // ReadBackground runs later, so a background word in the same name sets both
                // distances again on the first material.
                material?.Set("_FogNear", 0);
                material?.Set("_FogFar", float.MaxValue);
            }
        }
        // A node that already has a mesh collider keeps it and gets no second one.
        if (FieldsFrom(name, "_flare_") is not null && node.Get<Collider>() is not { Kind: ColliderKind.Mesh })
        {
            node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = node.Get<MeshHolder>()?.Mesh });
        }
        ReadBackground(node, renderer);
        if (FieldsFrom(name, "_sun_") is { } sun)
        {
            AddFlare(node, sun);
        }
        // The material is shared, so the rim shows on all renderers that use it. Shaders with
        // "PORV/" in their name are left alone.
        if (FieldsAfter(name, "_setrim") is { Count: > 5 } rim && renderer?.Shared is [{ } shared, ..] && !shared.Shader.Name.Contains("PORV/"))
        {
            SetRim(shared, rim);
        }
        if (FieldsAfter(name, "_setshadow") is { Count: > 3 } shadow && renderer is not null)
        {
            // Only an exact 1 switches on: "_setshadow_1_0" casts a shadow but takes none.
            renderer.Shadow = shadow.Number(2) == 1 ? ShadowMode.On : ShadowMode.Off;
            renderer.TakesShadow = shadow.Number(3) == 1;
        }
    }

    private void SetRim(Material material, NameFields fields)
    {
        // The material's name decides here, not that of its shader.
        bool cutout = material.Name.ContainsNoCase("cutout");
        ChangeShader(material, cutout ? "MapCutoutRim" : "MapNormalRim");
        if (cutout)
        {
            material.Colour = material.Colour.WithAlpha(1);
        }
        material.Set("_LightRim", fields.Colour(2));
        material.Set("_RimPower", fields.Number(5));
    }
}
