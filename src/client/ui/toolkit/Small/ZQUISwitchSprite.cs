/*
 * Turns on the sprite whose index is m_state and turns the others off, at the start and whenever
 * value is set.
 */
namespace yxMobile;

/// <summary>Shows one sprite of a row.</summary>
[Spare]
public sealed class ZQUISwitchSprite : Behaviour
{
    public int m_state;
    public Sprite?[] m_sprites = [null, null];

    public Callbacks onValueChanged { get; } = new();

    public int value
    {
        get => m_state;
        set
        {
            m_state = value;
            SetActive(value);
            // Runs last, so listeners read the new state, and also when the value was the same
            // before.
            onValueChanged.Run();
        }
    }

    /// <summary>The next one; after the last, the first.</summary>
    public void Toggle() => value = m_state + 1 < m_sprites.Length ? m_state + 1 : 0;

    /// <summary>
    /// An index outside the row leaves no sprite on; m_state is not touched here.
    /// </summary>
    public void SetActive(int idx)
    {
        for (int i = 0; i < m_sprites.Length; i++)
        {
            ZQUITools.SetObjActive(m_sprites[i], i == idx);
        }
    }

    protected override void Started() => SetActive(m_state);
}
