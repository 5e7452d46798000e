/*
 * Gives the class its side of the delayed work, with the number and the record under which
 * firstAutoAttack queues a blow. The option and skill methods and delayProceed hand over to
 * NotBuilt.Yet.
 */
namespace gameMainParts;

public sealed partial class AttackKeepAndEffect : IDelayProcessObserver
{
    private const int DPID_ATTACK_DAMAGE = 100;

    private static DelayProcessManager? m_dpm => null;

    public void delayProceed(object? obj, int id) => NotBuilt.Yet();

    public void setEnableBgm(bool enable) => NotBuilt.Yet();

    public void setBgmVolume(int vol) => NotBuilt.Yet();

    public void setDispNamePC(bool disp) => NotBuilt.Yet();

    public void setDispNameMonster(bool disp) => NotBuilt.Yet();

    public void setCharaCreateMax(int charaCreateMax) => NotBuilt.Yet();

    public void sendSkillStack() => NotBuilt.Yet();

    public bool setSkillStackData(Vector3D pos, int jumpCounter, int groupActionId, int actionId, int actionParam, int targetGroup, int targetId) => NotBuilt.Yet<bool>();

    /// <summary>
    /// All eight are ints and firstAutoAttack passes them by position, so a swapped pair would
    /// still compile.
    /// </summary>
    private sealed record CAttackDamage(int Group, int Id, int Damage, int Type, int Type2, int Sound, int AttackerGroup, int Attacker);
}
