/*
 * Carries independent switches and one id by value: a default instance has all switches off and
 * the id 0, and changing a copy leaves the instance it was taken from untouched.
 */
namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    /// <summary>What a character is about, from which its stance is chosen.</summary>
    public struct ActionFormFlags
    {
        public bool m_isWalk;
        public bool m_isRun;
        public bool m_isBattle;
        public bool m_isCast;
        public bool m_isSit;
        public bool m_isByeBye;
        public bool m_isBow;
        public bool m_isLongRangeAttack;
        public bool m_isFeignDeath;
        public bool m_isUnexpectedTwistAttack;
        public bool m_isConstantMovement;
        public bool m_isMotionPause;
        public int m_constantMovementId;
    }
}
