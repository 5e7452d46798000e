namespace yxMobile;

/// <summary>Switches nodes on and off, and takes them away.</summary>
public static partial class ZQUITools
{
    /// <param name="name">Path below the root of the interface.</param>
    /// <returns>True when it was there.</returns>
    public static bool DestroyUI(string name)
    {
        Node? node = FindUIRoot(false)?.Child(name);
        Scene.Destroy(node);
        return node is not null;
    }

    /// <param name="forceImmediate">Now, not at the end of the frame.</param>
    public static void DestroyAllChild(Node? gmobj, bool forceImmediate)
    {
        if (!gmobj.Live())
        {
            return;
        }
        for (int i = gmobj.Children.Count - 1; i >= 0; i--)
        {
            Node child = gmobj.Children[i];
            child.Active = false;
            if (forceImmediate)
            {
                Scene.DestroyNow(child);
            }
            else
            {
                Scene.Destroy(child);
            }
        }
    }

    [Spare]
    public static void DestroyGameObject(Node? obj) => Scene.Destroy(obj);

    public static void DestroyGameObject(Component? component) => Scene.Destroy(component?.Node);

    public static void SetObjActive(Node? obj, bool enable)
    {
        if (obj.Live())
        {
            obj.Active = enable;
        }
    }

    /// <summary>The node of a window's component. Cameras and colliders are left alone.</summary>
    public static void SetObjActive(Component? component, bool enable)
    {
        if (component.Live() && component is Behaviour)
        {
            component.Node.Active = enable;
        }
    }

    public static void SetEnabled(Component? component, bool enabled)
    {
        if (component.Live())
        {
            component.Enabled = enabled;
        }
    }
}
