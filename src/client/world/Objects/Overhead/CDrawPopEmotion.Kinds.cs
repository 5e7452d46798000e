namespace gameMainParts;

/// <summary>The kinds of pop-ups: how long each lasts, how it moves, and which wins.</summary>
public sealed partial class CDrawPopEmotion
{
    public const int EMOTION_NOMOVE = 0;
    public const int EMOTION_LEVELUP = 1;
    public const int EMOTION_LEVELDOWN = 2;
    public const int EMOTION_TEST = 3;
    public const int EMOTION_ODOROKI = 4;
    public const int EMOTION_HATENA = 5;
    public const int EMOTION_ONPU = 6;
    public const int EMOTION_HEART = 7;
    public const int EMOTION_ASE = 8;
    public const int EMOTION_IKARI = 9;
    public const int EMOTION_HIRAMEKI = 10;
    public const int EMOTION_TENTENTEN = 11;
    public const int EMOTION_THANKS = 12;
    public const int EMOTION_SORRY = 13;
    public const int EMOTION_GOOD = 14;
    public const int EMOTION_HELP = 15;
    public const int EMOTION_GAAN = 16;
    public const int EMOTION_BATU = 17;
    public const int EMOTION_MARU = 18;
    public const int EMOTION_LOWHP = 19;
    public const int EMOTION_LOWMP = 20;
    public const int EMOTION_SLEEP = 21;
    public const int EMOTION_STUN = 22;
    public const int EMOTION_ROOT = 23;
    public const int EMOTION_POISON = 24;
    public const int EMOTION_SILENCE = 25;
    public const int EMOTION_COMBO2 = 26;
    public const int EMOTION_COMBO3 = 27;
    public const int EMOTION_COMBO4 = 28;
    public const int EMOTION_SKILLLEVELUP = 29;
    public const int EMOTION_STATUSUP = 30;
    public const int EMOTION_COMBO5 = 31;
    public const int EMOTION_COMBO6 = 32;
    public const int EMOTION_COMBO7 = 33;
    public const int EMOTION_COMBO8 = 34;
    public const int EMOTION_COMBO9 = 35;
    public const int EMOTION_COMBO10 = 36;

    /// <summary>The lower number wins.</summary>
    public const int EMOTION_PRIORITY_LEVEL = 1, EMOTION_PRIORITY_COMMON = 5, EMOTION_PRIORITY_CONDITION = 8;

    private const int NoEmotion = -1;
    private const int UntilStopped = -1;

    private enum Family
    {
        /// <summary>Nothing shows.</summary>
        Still,

        /// <summary>Shoots up and settles.</summary>
        Rising,

        /// <summary>Slides up to its place over the head, or over the speech balloon.</summary>
        Common,

        /// <summary>The same, for as long as a condition lasts.</summary>
        Condition,

        /// <summary>Ends a weaker pop-up, but shows nothing itself.</summary>
        Never,
    }

    /// <returns>The mark of the gravest condition; -1 for none.</returns>
    public static int getEmotionFromCondition(int condition) =>
        (condition & DrawObjectManagerObject.PARAM_CONDITION_SLEEP) != 0 ? EMOTION_SLEEP
        : (condition & DrawObjectManagerObject.PARAM_CONDITION_STUN) != 0 ? EMOTION_STUN
        : (condition & DrawObjectManagerObject.PARAM_CONDITION_ROOT) != 0 ? EMOTION_ROOT
        : (condition & DrawObjectManagerObject.PARAM_CONDITION_POISON) != 0 ? EMOTION_POISON
        : (condition & DrawObjectManagerObject.PARAM_CONDITION_SILENCE) != 0 ? EMOTION_SILENCE
        : NoEmotion;

    /// <returns>Null for a number that is no emotion.</returns>
    private static EMOTIONDATA_DEF? DefinitionOf(int type) => type switch
    {
        EMOTION_NOMOVE => new(Family.Still, m_RunTime: 5000, EMOTION_PRIORITY_COMMON, StartY: 0),
        EMOTION_LEVELDOWN => new(Family.Never, m_RunTime: 3000, EMOTION_PRIORITY_COMMON, StartY: 0),
        EMOTION_TEST => new(Family.Common, m_RunTime: 3000, EMOTION_PRIORITY_COMMON, StartY: -20),
        EMOTION_HEART or EMOTION_HELP => new(Family.Common, m_RunTime: 4000, EMOTION_PRIORITY_COMMON, StartY: -20),
        >= EMOTION_ODOROKI and <= EMOTION_LOWMP => new(Family.Common, m_RunTime: 4500, EMOTION_PRIORITY_COMMON, StartY: -20),
        >= EMOTION_SLEEP and <= EMOTION_SILENCE => new(Family.Condition, UntilStopped, EMOTION_PRIORITY_CONDITION, StartY: -65),
        EMOTION_SKILLLEVELUP => new(Family.Rising, m_RunTime: 5000, EMOTION_PRIORITY_LEVEL, StartY: 25),
        EMOTION_LEVELUP or (>= EMOTION_COMBO2 and <= EMOTION_COMBO10) => new(Family.Rising, m_RunTime: 5000, EMOTION_PRIORITY_LEVEL, StartY: 3),
        _ => null,
    };

    /// <param name="m_RunTime">Milliseconds.</param>
    /// <param name="StartY">Where the icon starts, from its place on the name board.</param>
    private readonly record struct EMOTIONDATA_DEF(Family Family, int m_RunTime, int m_Priority, float StartY);

    /// <summary>One pop-up that shows, or a free slot.</summary>
    private struct EMOTION_TASKDATA
    {
        public bool m_bRun;

        /// <summary>The emotion.</summary>
        public int m_TaskID;
        public int m_nGroup, m_nCharID;
        public long m_StartTime;
        public EMOTIONDATA_DEF Definition;
        public float OffsetY;

        /// <summary>A rising icon has been at the top.</summary>
        public bool Settles;

        /// <summary>The character's name board has got the icon.</summary>
        public bool m_use3DEmotion;

        public readonly bool RunsFor(int groupId, int characterId) => m_bRun && m_nGroup == groupId && m_nCharID == characterId;
    }
}
