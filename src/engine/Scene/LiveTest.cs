using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class LiveTest
{
    /// <summary>The one test for "exists": neither null nor destroyed.</summary>
    public static bool Live<T>([NotNullWhen(true)] this T? thing) where T : class =>
        thing is not null && thing is not EngineObject { IsDestroyed: true };
}
