namespace cutscene;

/// <summary>One actor: a character of the game in the place of a node of the cut-scene.</summary>
public sealed class CutsceneCharacter(int type, ORVPlayerCharacter chara, CSModelInfo modelinfo)
{
    public const int TYPE_HUMAN = 0, TYPE_MONSTER = 1, TYPE_MAP = 2;

    public readonly int m_type = type;
    public readonly ORVPlayerCharacter m_chara = chara;
    public readonly CSModelInfo m_modelinfo = modelinfo;

    /// <summary>It stands in its place.</summary>
    public bool m_changeparent;

    /// <summary>Its model failed: the cut-scene goes on without it.</summary>
    public bool m_skip;
}
