namespace yxMobile;

/// <summary>Dialogs that belong to a window and end with it.</summary>
public static class Popups
{
    /// <param name="owner">Null for the field.</param>
    /// <param name="depth">Above the owner.</param>
    public static T Open<T>(Node? owner, string path, int depth) where T : Component =>
        ZQUITools.OpenPrefab(owner, Template.Find(path), addDepth: depth)?.Get<T>()
        ?? throw new InvalidOperationException($"{path} cannot be opened as {typeof(T).Name}.");
}
