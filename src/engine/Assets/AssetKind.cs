namespace Engine;

/// <param name="Makes">The types of what can come out of such a file.</param>
/// <param name="Links">See <see cref="AssetKinds.Add"/>.</param>
internal sealed record AssetKind(Type[] Makes, Func<AssetFile, object[]> Read, bool Links)
{
    public bool CanMake(Type wanted) => Array.Exists(Makes, wanted.IsAssignableFrom);
}
