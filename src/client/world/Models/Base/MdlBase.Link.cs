using System.Globalization;
using PN = zq3d.LinkModel.PN;

namespace zq3d;

/// <summary>What the model tells its link. Without a link or an engine object these do nothing.</summary>
public partial class MdlBase
{
    internal const float SameColour = 1e-10f;

    private bool m_shadowOnly;

    private LinkModel? m_linkModel;
    private bool m_enableStompSmoke, m_enableShaderGlow;
    private Colour m_skinBaseColor, m_skinShadowColor;
    private TextureFilter m_textureFilterMode;

    // Where the engine object begins, in the engine's space.
    private bool m_isInitPos;
    private Vector3 m_initPos, m_initScale = Vector3.One;
    private Quaternion m_initRot = Quaternion.Identity;

    private Node? LinkedObject => findLinkModel()?.engineObject;

    public LinkModel? findLinkModel() => m_linkModel ??= EngineLink.getCommon().find(this) as LinkModel;

    /// <param name="character">The body that wears this model, or null.</param>
    /// <exception cref="InvalidOperationException">It has a link already.</exception>
    public void registLinkModel(object? character)
    {
        EngineLink.getCommon().regist(new LinkModel(character as Model), this);
        m_linkModel = null;
    }

    public void unregistLinkModel()
    {
        m_linkModel = null;
        EngineLink.getCommon().remove(this);
    }

    /// <param name="callback">Runs before this returns.</param>
    public void sendMessageToLinkModel(MessageParam param, EngineLink.MessageCallback? callback = null) =>
        EngineLink.getCommon().sendMessage(this, param, callback);

    [Spare]
    public void callWatchToLinkModel(string name) => findLinkModel()?.callWatch(name);

    public void setEnableStompSmoke(bool enable) => m_enableStompSmoke = enable;

    public void setEnableShaderGlow(bool enable) => m_enableShaderGlow = enable;

    /// <summary>Whether <see cref="draw"/> shows it. The engine object follows a frame later.</summary>
    public void setVisible(bool visible) => m_visible = visible;

    public bool isVisible() => m_visible && !m_hide;

    /// <summary>As <see cref="setVisible"/>, but the engine object follows at once.</summary>
    public void setVisibleEngine(bool visible)
    {
        m_visible = visible;
        if (findLinkModel() is not { } link)
        {
            return;
        }
        link.setVisible(visible);
        if (!visible && link.DrawWatcher.state != CallWathcer.State.None) // one that was never drawn still needs its first call
        {
            link.DrawWatcher.state = CallWathcer.State.NoCall;
        }
    }

    /// <summary>The engine object alone.</summary>
    public virtual void setLinkModelVisible(bool visible) => findLinkModel()?.setVisible(visible);

    /// <param name="pos">In the game's space.</param>
    public void setPosEngine(Vector3D pos) => LinkedObject?.LocalPosition = pos.m_value with { X = -pos.m_value.X };

    public bool isActiveEngine() => LinkedObject?.Active == true;

    public void setActiveEngine(bool active) => LinkedObject?.Active = active;

    public void fadeoutAlpha(bool nowZeroAlpha) => findLinkModel()?.fadeoutAlpha(nowZeroAlpha);

    public bool isFadeoutEnd() => LinkedObject is null || findLinkModel()!.getColorAlpha() == 0;

    public void setShadowOnly(bool shadowOnly)
    {
        m_shadowOnly = shadowOnly;
        findLinkModel()?.setShadowOnly(shadowOnly);
    }

    public virtual void setTextureFilterMode(TextureFilter mode)
    {
        m_textureFilterMode = mode;
        findLinkModel()?.setTextureFilderMode(mode);
    }

    public StompSmoke? getStompSmokeComponent() => findLinkModel()?.m_stompSmoke;

    /// <summary>A colour that is all zero stands for the package's own.</summary>
    /// <param name="force">Sends them even when they are as before.</param>
    public void setSkinColor(Colour skinBaseColor, Colour skinShadowColor, bool force)
    {
        bool changed = Take(ref m_skinBaseColor, skinBaseColor) | Take(ref m_skinShadowColor, skinShadowColor);
        if ((changed || force) && findLinkModel() is not null)
        {
            MessageParam command = EngineLink.createMessageParam(LinkModel.MID.SetSkinColor);
            command[PN.SkinBaseColor] = m_skinBaseColor;
            command[PN.SkinShadowColor] = m_skinShadowColor;
            sendMessageToLinkModel(command);
        }

        static bool Take(ref Colour stored, Colour given)
        {
            bool differs = Vector4.DistanceSquared(stored.ToVector(), given.ToVector()) >= SameColour;
            stored = differs ? given : stored;
            return differs;
        }
    }

    /// <summary>Where the next engine object is made, in the engine's space.</summary>
    public void setInitPos(Vector3 pos, Quaternion rot, Vector3 scale)
    {
        m_isInitPos = true;
        m_initPos = pos;
        m_initRot = rot;
        m_initScale = scale;
    }

    private void SetLook(bool enableStompSmoke, bool enableShaderGlow, Colour skinBaseColor, Colour skinShadowColor)
    {
        m_enableStompSmoke = enableStompSmoke;
        m_enableShaderGlow = enableShaderGlow;
        m_skinBaseColor = skinBaseColor;
        m_skinShadowColor = skinShadowColor;
    }

    private MessageParam CreateCommand(string templateName)
    {
        MessageParam command = EngineLink.createMessageParam(LinkModel.MID.CreateObj);
        command[PN.ModelId] = m_modelId.ToString(CultureInfo.InvariantCulture);
        command[PN.ModelHeadFlag] = m_headFlag;
        command[PN.ModelName] = templateName;
        command[PN.TextureFilterMode] = m_textureFilterMode;
        command[PN.EnableStompSmoke] = m_enableStompSmoke ? 1 : 0;
        command[PN.EnableShaderGlow] = m_enableShaderGlow ? 1 : 0;
        command[PN.SkinBaseColor] = m_skinBaseColor;
        command[PN.SkinShadowColor] = m_skinShadowColor;
        command[PN.ShadowOnly] = m_shadowOnly ? 1 : 0;
        command[PN.UgcResourceName] = m_ugcResourceName;
        command[PN.IsInitPos] = m_isInitPos;
        if (m_isInitPos)
        {
            command[PN.Position] = m_initPos;
            command[PN.Rotation] = m_initRot;
            command[PN.LocalScale] = m_initScale;
        }
        return command;
    }

    /// <returns>Whether there is an engine object now.</returns>
    private bool SendCreate(MessageParam command)
    {
        m_figure = null;
        sendMessageToLinkModel(command, answer => m_figure = answer.GetValueOrDefault(PN.EngineObject) as Node);
        findLinkModel()?.setTextureFilderMode(m_textureFilterMode);
        return m_figure is not null;
    }
}
