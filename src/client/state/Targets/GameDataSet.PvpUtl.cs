/*
 * Answers what one player may do to another from their type bits and team ids. The pair tests work
 * on a & b, the bits that both share, and where team ids matter a shared TEAM bit is decided
 * before PVP.
 */
namespace yxMobile;

public sealed partial class GameDataSet
{
    [Flags]
    public enum PvpPlayerType
    {
        NONE = 0, AUDIENCE = 1,

        /// <summary>Fights against everybody.</summary>
        PVP = 2, TEAM = 4
    }

    /// <summary>What one player may do to another in a zone where players fight.</summary>
    public static class PvpUtl
    {
        public static bool isAudience(PvpPlayerType pt) => (pt & PvpPlayerType.AUDIENCE) != 0;

        public static bool isBattler(PvpPlayerType pt) => isPvp(pt) || isTeam(pt);

        public static bool isTeam(PvpPlayerType pt) => (pt & PvpPlayerType.TEAM) != 0;

        public static bool isPvp(PvpPlayerType pt) => (pt & PvpPlayerType.PVP) != 0;

        [Spare]
        public static bool isFightable(PvpPlayerType a, int teamIdA, PvpPlayerType b, int teamIdB) => isTeam(a & b) ? teamIdA != teamIdB : isPvp(a & b);

        /// <summary>
        /// One-sided: an audience member may target anybody, while others need a fighting bit in
        /// common; team ids play no part.
        /// </summary>
        [Spare]
        public static bool isTargetableAtoB(PvpPlayerType a, int teamIdA, PvpPlayerType b, int teamIdB) => isBattler(a & b) || isAudience(a);

        [Spare]
        public static bool isSkillAffectable(PvpPlayerType a, int teamIdA, PvpPlayerType b, int teamIdB) =>
            isTeam(a & b) ? teamIdA != teamIdB : isPvp(a & b) || isAudience(a & b);

        /// <summary>
        /// A shared PVP bit alone makes no allies.
        /// </summary>
        [Spare]
        public static bool isAllySkillAffectable(PvpPlayerType a, int teamIdA, PvpPlayerType b, int teamIdB) =>
            isTeam(a & b) ? teamIdA == teamIdB : isAudience(a & b);
    }
}
