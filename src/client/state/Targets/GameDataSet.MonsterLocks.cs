/*
 * Numbers the lock states of a monster from 0 to 7 as plain constants, and holds no logic that
 * sets or tests them.
 */
namespace yxMobile;

/// <summary>Who may fight a monster.</summary>
public sealed partial class GameDataSet
{
    public const int MONSTER_LOCK_STATE_FREE = 0, MONSTER_LOCK_STATE_LOCKED = 1, MONSTER_LOCK_STATE_OTHER_LOCKED = 2, MONSTER_LOCK_STATE_RELEASED = 3;
    public const int MONSTER_LOCK_STATE_OVER_LOCKED = 4, MONSTER_LOCK_STATE_OPENED = 5, MONSTER_LOCK_STATE_FULL_OPENED = 6;
    public const int MONSTER_LOCK_STATE_OTHER_LOCKED_FOR_RAID = 7;
}
