namespace yxMobile;

/// <summary>Opens windows, dialogs and rows from their templates.</summary>
public static partial class ZQUITools
{
    /// <param name="parent">Null for the safe area of the interface.</param>
    /// <param name="once">Returns a copy that is open already, as it is.</param>
    /// <param name="relayDepth">Counts the depth from the parent's instead of the template's own.</param>
    /// <returns>Null without a template or an interface.</returns>
    public static Node? OpenPrefab(Node? parent, Template? template, bool once = false, bool relayDepth = true, int addDepth = 0)
    {
        if (template is null || (parent ?? FindUIRoot(true) ?? FindUIRoot(false)) is not { } place)
        {
            return null;
        }
        if (once && GetOpenedPrefab(parent, template) is { } open)
        {
            return open;
        }
        Node copy = template.Open(place);
        SetDepth(copy, (relayDepth ? GetDepth(parent) : GetDepth(copy)) + addDepth);
        return copy;
    }

    /// <summary>The copy that is open below the parent, or anywhere without one.</summary>
    public static Node? GetOpenedPrefab(Node? parent, Template template) => (parent ?? FindUIRoot(false))?.FindBelow($"{template.Name}(Clone)");

    public static bool IsOpenedPrefab(Node? parent, Template template) => GetOpenedPrefab(parent, template) is not null;

    /// <param name="name">Path below the root of the interface.</param>
    /// <returns>True when it was there.</returns>
    public static bool DestroyUI(string name)
    {
        Node? node = FindUIRoot(false)?.Child(name);
        Scene.Destroy(node);
        return node is not null;
    }
}
