namespace yxMobile;

/// <summary>Lets the icon of a buff flash over a gauge when it takes effect.</summary>
public sealed class TargetEffectController(Node m_targetEffectPosition, int depth) : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float m_animTime = 0.75f;
    private const int IconSize = 32, AboveControl = 20;

    private readonly List<TargetEffectData> m_targetEffectList = [];

    /// <summary>The icons come in the middle of the control.</summary>
    public static TargetEffectController On(Component control)
    {
        Flow middle = control.Pinned(Pivot.Centre);
        return middle.Node.Add(new TargetEffectController(middle.Node, middle.Depth + AboveControl));
    }

    public void AddTargetEffect(int iconNumber)
    {
        if (!IsOn)
        {
            return; // nothing would age it, and it would flash when the gauge comes back
        }
        Node effect = m_targetEffectPosition.Add("TargetEffect");
        effect.Add("Icon").Sprite(BuffController.GetBuffSpriteName(iconNumber), depth).SetSize(IconSize, IconSize);
        effect.Add<TargetEffectFlashIcon>();
        m_targetEffectList.Add(new(effect));
    }

    protected override void Frame()
    {
        for (int i = m_targetEffectList.Count - 1; i >= 0; i--)
        {
            TargetEffectData effect = m_targetEffectList[i];
            effect.m_animTimer += FrameTime.Delta;
            if (effect.m_animTimer > m_animTime)
            {
                Scene.Destroy(effect.Icon);
                m_targetEffectList.RemoveAt(i);
            }
        }
    }

    private sealed record TargetEffectData(Node Icon)
    {
        public float m_animTimer;
    }
}
