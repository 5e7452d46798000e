namespace drawLib;

public sealed partial class GameMenu
{
    public const int CLASS_ALL = -1, CLASS_FIGHTER = 0, CLASS_WIZARD = 1, CLASS_CLERIC = 2, CLASS_THIEF = 4;

    /// <summary>One entry of the menu.</summary>
    /// <param name="rootId">The parent's id; 0 is the top level, -1 none.</param>
    public sealed class MenuData(int id, string name, int rootId)
    {
        /// <summary>Values of <see cref="modeFilter"/>.</summary>
        public const int ForAll = 0, ForDevelopers = 1, ForGameMasters = 2;

        public readonly int id = id, rootId = rootId;
        public readonly string name = name;

        /// <summary>The game's state lets the entry be used now.</summary>
        public bool m_enable = true;

        public int modeFilter { get; init; }

        /// <summary>One of the CLASS constants. It is only carried along.</summary>
        public int filterClass { get; init; } = CLASS_ALL;

        /// <summary>The lowest character level; -1 for any.</summary>
        public int needLevel { get; init; } = -1;

        /// <summary>The action code; below 0 the entry only opens its children.</summary>
        public int execId { get; init; } = -1;

        public int execParam { get; init; }

        /// <summary>Goes with the command; the tables name none.</summary>
        public string execName { get; init; } = "";

        /// <summary>-1 for none.</summary>
        public int shortcut { get; init; } = -1;

        /// <summary>What the entry is for, in a line.</summary>
        public string m_menuInfo { get; init; } = "";

        public bool enable => m_enable;
    }
}
