/*
 * Keeps one instance of each script under its Name, for TalkBook to check lines and for requests
 * to run them; a Name used twice throws.
 */
namespace Server;

/// <summary>All scripts by their names.</summary>
internal static class TalkScripts
{
    private static readonly Dictionary<string, ITalkScript> s_all = Implementations.Of<ITalkScript>().ToDictionary(static script => script.Name);

    public static ITalkScript? Find(string name) => s_all.GetValueOrDefault(name);
}
