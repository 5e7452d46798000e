/*
 * Answers false to whether players go by their view id.
 */
namespace gameMainParts;

public sealed partial class AttackKeepAndEffect
{
    public bool isShowPlayerViewId => false;
}
