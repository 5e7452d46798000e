namespace yxMobile;

/// <summary>Looks for things below a node.</summary>
[Spare]
public static class GameObjectExtensions
{
    /// <param name="name">Of a direct child, or a path.</param>
    public static Node? FindChild(this Node parent, string name) => parent.Child(name);

    /// <summary>Throws when there is no such child.</summary>
    public static T? FindChild<T>(this Node parent, string name) where T : class =>
        (parent.Child(name) ?? throw new InvalidOperationException($"Find Child Error. [{parent.Name}] is not have [{name}].")).Get<T>();

    /// <summary>All direct children come before any grandchild.</summary>
    public static T? FindChildRecursive<T>(this Node tr, string name) where T : class
    {
        foreach (Node child in tr.Children)
        {
            if (child.Name == name && child.Get<T>() is { } found)
            {
                return found;
            }
        }
        foreach (Node child in tr.Children)
        {
            if (child.FindChildRecursive<T>(name) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
