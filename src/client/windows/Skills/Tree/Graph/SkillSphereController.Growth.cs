namespace yxMobile;

/// <summary>Lines grow outwards to what is learned, ring by ring; what is learned glows.</summary>
public sealed partial class SkillSphereController
{
    private const string LongEffect = "effect/Particle/ParticleObjGetSkill", ShortEffect = "effect/Particle/ParticleObjGetSkillShort";

    /// <summary>Percent: what a line gains in a second, where it counts as whole, and where those of the next ring begin.</summary>
    private const float GrowthSpeed = 300, NearlyWhole = 90, Whole = 100, NextRing = 20;

    private readonly HashSet<int> _justGrown = [];

    /// <summary>Seconds of a wait, or percent of the growing lines.</summary>
    private float m_workf;

    /// <summary>-1 to 1.</summary>
    private float m_glowSign;

    /// <summary>A skill whose line is whole gets an effect, the long or the short one.</summary>
    private bool m_getSkillLightEffect, m_isGetSkillLightEffectLong;
    private bool m_playedConnectLineSound, m_finishSoundFlag;

    private void GrowLines()
    {
        m_workf += FrameTime.Delta * GrowthSpeed;
        m_workf = m_workf > NearlyWhole ? Whole : m_workf;
        _justGrown.Clear();
        bool grows = false, sparkles = false;
        foreach ((int baseId, SkillSphereItem item) in m_skillItemList)
        {
            if (item.m_spherePos.X <= 0 || item.m_isConnectLine || !item.m_isEnable || !IsReached(item.m_parentSkillID))
            {
                continue;
            }
            grows = true;
            item.m_connectLineWidget!.SetCurrentLine(m_workf);
            if (m_workf >= Whole)
            {
                item.m_isConnectLine = true;
                _justGrown.Add(baseId);
                if (m_getSkillLightEffect)
                {
                    PlayEffect(item, m_isGetSkillLightEffectLong);
                    sparkles = true;
                }
            }
        }
        if (m_workf >= Whole && FinishRing(grows))
        {
            return;
        }
        PlayGrowthSound(grows, sparkles);
    }

    /// <param name="grows">Without it no line will ever grow: what is left hangs on skills that are not learned.</param>
    /// <returns>True when the growth ended with its own sound.</returns>
    private bool FinishRing(bool grows)
    {
        m_workf = NextRing;
        foreach (SkillSphereItem item in m_skillItemList.Values)
        {
            if (grows && item is { m_isEnable: true, m_isConnectLine: false } && item.m_spherePos.X > 0)
            {
                return false;
            }
        }
        SetSphereParam(start: false);
        m_playedConnectLineSound = false;
        ChangeTask(Task.Main);
        if (!m_finishSoundFlag)
        {
            return false;
        }
        m_finishSoundFlag = false;
        Sounds.PlaySE(PlaySE_ID.SkillTreeLong);
        return true;
    }

    private void PlayGrowthSound(bool grows, bool sparkles)
    {
        if (sparkles)
        {
            m_playedConnectLineSound = false;
            Sounds.PlaySE(m_isGetSkillLightEffectLong ? PlaySE_ID.SkillTreeLong : PlaySE_ID.SkillTreeShort);
        }
        else if (grows && !m_playedConnectLineSound && m_task == Task.Introduction)
        {
            m_playedConnectLineSound = true;
            Sounds.PlaySE(PlaySE_ID.SkillTreeConnectLine);
        }
    }

    /// <summary>The line to the parent was whole before this frame.</summary>
    private bool IsReached(int parentId) => parentId == 0
        || (m_skillItemList.TryGetValue(parentId, out SkillSphereItem? parent) && parent.m_isConnectLine && !_justGrown.Contains(parentId));

    private void GlowConnectLine()
    {
        m_glowSign += FrameTime.Delta;
        m_glowSign = m_glowSign >= 1 ? -1 : m_glowSign;
        float wave = MathF.Cos(m_glowSign);
        foreach (ConnectLineWidgets line in m_connectLineList)
        {
            line.m_glow.SetSize((int)(9 * wave + 6), line.m_glow.Height);
        }
        foreach (SkillSphereItem item in m_skillItemList.Values)
        {
            if (item.m_skillItem is not { } view)
            {
                continue;
            }
            if (item.m_isConnectLine)
            {
                view.SetFlash(true, 2 * wave + 1.5f);
            }
            view.SetEnableFrame(FrameRest + FrameBreath * wave);
        }
    }

    private static void PlayEffect(SkillSphereItem item, bool isLong)
    {
        if (item.m_skillItem is { } view && BuiltIn.Load<Node>(isLong ? LongEffect : ShortEffect)?.Copy() is { } effect)
        {
            effect.SetParent(view.Node);
            effect.LocalPosition = Vector3.Zero;
            CharaViewRenderPanel.SetModelLayerRecursive(effect, UiRoot.Layer);
            Scene.Destroy(effect, EffectSeconds);
        }
    }
}
