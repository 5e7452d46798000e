/*
 * Moves a part's node below a bone of its body and brings it in line with that body: layer, alpha,
 * skin bindings and a box for clicks. HangOnBody runs the steps in order and does nothing unless
 * both engine objects exist. Nodes that the model lists for other bones are moved one by one, and
 * childMeshList remembers them so that DestroyMovedNodes can remove them on a later call.
 */
namespace zq3d;

/// <summary>Hanging a part on a bone of its body.</summary>
public sealed partial class LinkModel
{
    /// <summary>Slots whose parts can be clicked.</summary>
    private const string HeadSlot = "4", HairSlot = "5";

    private void HangOnBody(string boneName, string attachId)
    {
        if (engineObject is not { } node || BodyLink is not { engineObject: { } body } bodyLink)
        {
            return;
        }
        isRoot = false;
        if (attachId is HeadSlot or HairSlot)
        {
            // Comes before Hang: the box takes its state from a collider found below the body,
            // which could otherwise be one of the part's own.
            AddTouchBox(node, body);
        }
        // The colon makes the whole bone name count: "head" finds "ch1:head" but not
        // "ch1:forehead".
        Hang(node, FindBone(body, ":" + boneName, inactiveToo: true));
        SetLayer(node, body.Layer);
        if (bodyLink.FirstBehaviour?.getCharaCurrentAlpha() is { } alpha)
        {
            initMaterial(alpha);
            body.Get<ModelBehaviour>()?.UpdateCharaAmbientForced(alpha);
        }
        DestroyMovedNodes();
        foreach ((Node custom, string bone) in model?.GetCustomAttachNodeList() ?? [])
        {
            childMeshList.Add(custom);
            Hang(custom, FindBone(body, ":" + bone, inactiveToo: false));
        }
        bodyLink.SetDirty();
    }

    private static void AddTouchBox(Node part, Node body)
    {
        if (part.GetBelow<MeshHolder>(inactiveToo: true)?.Mesh is not { } mesh || part.Get<Collider>() is { Kind: ColliderKind.Box })
        {
            return;
        }
        // A body without a collider yields null, which counts as enabled; only a disabled collider
        // switches the box off.
        part.Add(new Collider { Kind = ColliderKind.Box, Size = mesh.Bounds.Size, Centre = mesh.Bounds.Centre, Trigger = true })
            .Enabled = body.GetBelow<Collider>(inactiveToo: true)?.Enabled != false;
    }

    /// <summary>The node keeps its offsets, now from the bone.</summary>
    private static void Hang(Node node, Node? bone)
    {
        // Hanging a node on itself or on a node below it would close the tree into a loop.
        if (bone is null || bone == node || bone.IsBelow(node))
        {
            return;
        }
        node.SetParent(bone);
        foreach (SkinRenderer skin in Below<SkinRenderer>.Of(node))
        {
            skin.Rebind(); // hair and hats bend with the body's bones
        }
    }

    /// <summary>The first node whose name ends so, depth first.</summary>
    private static Node? FindBone(Node node, string ending, bool inactiveToo)
    {
        if (node.Name.EndsWith(ending, StringComparison.Ordinal))
        {
            return node;
        }
        foreach (Node child in node.Children)
        {
            if ((inactiveToo || child.Active) && FindBone(child, ending, inactiveToo) is { } found)
            {
                return found;
            }
        }
        return null;
    }

    private static void SetLayer(Node node, int layer)
    {
        node.Layer = layer;
        foreach (Node child in node.Children)
        {
            SetLayer(child, layer);
        }
    }

    private void DestroyMovedNodes()
    {
        foreach (Node moved in childMeshList)
        {
            Scene.Destroy(moved);
        }
        childMeshList.Clear();
    }
}
