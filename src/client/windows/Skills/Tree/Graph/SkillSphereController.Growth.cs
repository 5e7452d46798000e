namespace yxMobile;

/// <summary>Lines grow outwards to what is learned, ring by ring; what is learned glows.</summary>
public sealed partial class SkillSphereController
{
    private const string LongEffect = "effect/Particle/ParticleObjGetSkill", ShortEffect = "effect/Particle/ParticleObjGetSkillShort";

    /// <summary>Percent: what a line gains in a second, where it counts as whole, and where those of the next ring begin.</summary>
    private const float GrowthSpeed = 300, NearlyWhole = 90, Whole = 100, NextRing = 20;

    private readonly HashSet<int> _justGrown = [];

    /// <summary>Percent of the growing lines.</summary>
    private float _grown;

    /// <summary>-1 to 1.</summary>
    private float m_glowSign;

    private Sparkle _sparkle;

    /// <summary>The present growth has been heard.</summary>
    private bool m_playedConnectLineSound;

    /// <summary>Null for none.</summary>
    private PlaySE_ID? _endSound;

    /// <summary>The effect that a skill gets when its line is whole.</summary>
    private enum Sparkle
    {
        None, Short, Long
    }

    /// <param name="endSound">When all lines are whole.</param>
    private void Grow(Sparkle sparkle, PlaySE_ID? endSound = null)
    {
        (_grown, _sparkle, _endSound, m_playedConnectLineSound) = (0, sparkle, endSound, false);
        ChangeTask(Task.Introduction);
    }

    private void GrowLines()
    {
        _grown += FrameTime.Delta * GrowthSpeed;
        _grown = _grown > NearlyWhole ? Whole : _grown;
        _justGrown.Clear();
        bool grows = false, sparkles = false;
        foreach ((int baseId, SkillSphereItem item) in m_skillItemList)
        {
            if (item.m_spherePos.X <= 0 || item.m_isConnectLine || !item.m_isEnable || !IsReached(item.m_parentSkillID))
            {
                continue;
            }
            grows = true;
            item.m_connectLineWidget!.SetCurrentLine(_grown);
            if (_grown >= Whole)
            {
                item.m_isConnectLine = true;
                _justGrown.Add(baseId);
                if (_sparkle != Sparkle.None)
                {
                    PlayEffect(item, _sparkle == Sparkle.Long);
                    sparkles = true;
                }
            }
        }
        if (_grown < Whole || HasMoreRings(grows))
        {
            PlayGrowthSound(grows, sparkles);
            return;
        }
        SetSphereParam(start: false);
        ChangeTask(Task.Main);
        if (_endSound is { } sound)
        {
            Sounds.PlaySE(sound);
        }
        else
        {
            PlayGrowthSound(grows, sparkles);
        }
    }

    /// <param name="grows">Without it no line will ever grow: what is left hangs on skills that are not learned.</param>
    private bool HasMoreRings(bool grows)
    {
        _grown = NextRing;
        foreach (SkillSphereItem item in m_skillItemList.Values)
        {
            if (grows && item is { m_isEnable: true, m_isConnectLine: false } && item.m_spherePos.X > 0)
            {
                return true;
            }
        }
        return false;
    }

    private void PlayGrowthSound(bool grows, bool sparkles)
    {
        if (sparkles)
        {
            m_playedConnectLineSound = false;
            Sounds.PlaySE(_sparkle == Sparkle.Long ? PlaySE_ID.SkillTreeLong : PlaySE_ID.SkillTreeShort);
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
