/*
 * Turns one state number into visible nodes, sprite names and label effect colours, all within a
 * single call of ChangeState.
 */
namespace yxMobile;

/// <summary>Shows one of several alternatives.</summary>
[Spare]
public sealed class ZQSwitchObjects : Behaviour
{
    public ObjectSet[] m_sets = [];
    public ZQUISwitchSpriteName?[] m_switchSpriteNames = [];
    public Label?[] m_labels = [];

    /// <summary>One for each state.</summary>
    public Colour[] m_labelEffectColors = [];

    /// <param name="state">The set that is shown; beyond the last, none is.</param>
    public void ChangeState(int state)
    {
        for (int i = 0; i < m_sets.Length; i++)
        {
            foreach (Node? node in m_sets[i].m_list)
            {
                // When a node stands in several sets, the last of them decides: in sets 0 and 2,
                // it ends up hidden for state 0.
                ZQUITools.SetObjActive(node, i == state);
            }
        }
        foreach (ZQUISwitchSpriteName? name in m_switchSpriteNames)
        {
            if (name.Live())
            {
                name.ChangeState(state);
            }
        }
        // A state without a colour, negative ones included, leaves the labels with the effect
        // colour they had.
        if (state >= 0 && state < m_labelEffectColors.Length)
        {
            foreach (Label? label in m_labels)
            {
                ZQUITools.SetLabelEffectColor(label, m_labelEffectColors[state]);
            }
        }
    }

    public sealed class ObjectSet
    {
        public Node?[] m_list = [];
    }
}
