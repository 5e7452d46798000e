using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

internal static class Children
{
    /// <summary>Ends a decoder that is no longer needed; it may have ended by itself.</summary>
    public static void End(Process child)
    {
        try
        {
            child.Kill();
        }
        catch (Exception e) when (e is InvalidOperationException or Win32Exception)
        {
            Log.Debug($"A decoder was gone already: {e.Message}");
        }
    }
}
