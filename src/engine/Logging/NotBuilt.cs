using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Stands in the body of an operation that is declared but not built. It says so once for each place and answers harmlessly.</summary>
public static class NotBuilt
{
    private static readonly ConcurrentDictionary<(string, int), bool> s_said = new();

    public static void Yet([CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (s_said.TryAdd((file, line), true))
        {
            Log.Warning($"Not built yet: {Path.GetFileNameWithoutExtension(file)}.{member}");
        }
    }

    /// <summary>Answers an empty text for a text, else the type's default.</summary>
    public static T Yet<T>([CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        Yet(member, file, line);
        return typeof(T) == typeof(string) ? (T)(object)"" : default!;
    }
}
