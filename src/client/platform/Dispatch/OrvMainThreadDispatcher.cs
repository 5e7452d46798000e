/*
 * Queues work apart from TbxMainThreadDispatcher, since the base's static fields exist per type
 * argument.
 */
namespace yxMobile;

/// <summary>For the game's windows.</summary>
public sealed class OrvMainThreadDispatcher : MainThreadDispatcher<OrvMainThreadDispatcher>
{
    protected override string NodeName => "OrvMainThreadDispatcher";
}
