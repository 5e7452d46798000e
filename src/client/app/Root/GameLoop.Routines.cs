using System.Collections;

namespace yxMobile;

/// <summary>Work that takes several frames runs on the root object and ends with its scene.</summary>
public sealed partial class GameLoop
{
    public static Routine? startCoroutine(Func<IEnumerator> func) => Scene.Find(ObjectName)?.Get<GameLoop>()?.Run(func());

    [Spare]
    public static Routine? startCoroutineP(Func<object[], IEnumerator> func, params object[] args) => Scene.Find(ObjectName)?.Get<GameLoop>()?.Run(func(args));
}
