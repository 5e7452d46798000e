namespace orv3DEngine;

/// <summary>What is shown of the character, and in which look.</summary>
public sealed partial class ORVPlayerCharacter
{
    public bool m_enableStompSmoke = true;
    public bool m_enableShaderGlow = true;
    public SHOWSHADOW m_showShadow;

    /// <summary>0 shows all, 1 leaves out the items; -1 until the owner has chosen.</summary>
    private int m_lodLevel = -1;
    private bool m_shadowOnly;
    public bool m_enableStone;

    /// <summary>All zero leaves the model's own.</summary>
    public Colour m_skinBaseColor;
    public Colour m_skinShadowColor;

    /// <summary>Waits for the body to load.</summary>
    public string? m_setCharacterName;

    public enum SHOWSHADOW
    {
        HIDE = -1,
        UNSET = 0,
        SHOW = 1,
    }

    public void setVisible(bool val)
    {
        m_character?.setVisible(val);
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            m_attachs[slot]?.setVisible(val && !IsCoveredHair(slot));
        }
    }

    public void setVisibleEngine(bool val)
    {
        m_character?.setVisibleEngine(val);
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            m_attachs[slot]?.setVisibleEngine(val && !IsCoveredHair(slot));
        }
    }

    public bool isVisible() => m_character?.isVisible() ?? false;

    [Spare]
    public void setHide(bool val) => m_character?.m_hide = val;

    public void setLinkModelVisible(bool visible) => m_character?.setLinkModelVisible(visible);

    public bool isActiveEngine() => m_character?.isActiveEngine() ?? false;

    /// <summary>Its node and all above it are active.</summary>
    public bool isActiveInScene() => getEngineObject() is { ActiveInScene: true };

    public void setActiveEngine(bool active) => m_character?.setActiveEngine(active);

    /// <summary>Also tries again to load what has failed.</summary>
    /// <param name="val">Leaves out all items but the hair.</param>
    public void setLOD(bool val)
    {
        m_lodLevel = val ? 1 : 0;
        if (isVisible() && m_character?.isError() == true)
        {
            reload(); // an item or a hair that has failed does not take the whole character apart: it is loaded again by itself
        }
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            if (ModelIn(slot) is not { } item)
            {
                continue;
            }

            // Hair that its helmet has hidden is not shown for a frame only to be hidden again.
            if (val || !IsCoveredHair(slot))
            {
                item.setVisible(!val || slot == ATTACH_ID_HAIR);
            }
            if (item.isVisible() && item.isError())
            {
                item.reload(m_character);
            }
        }
    }

    public int getLODLevel() => m_lodLevel;

    public void setShadowOnly(bool shadowOnly)
    {
        m_shadowOnly = shadowOnly;
        m_character?.setShadowOnly(shadowOnly);
        foreach (AttachMdl? item in m_attachs)
        {
            item?.setShadowOnly(shadowOnly);
        }
    }

    public SHOWSHADOW isShowShadow()
    {
        if (m_showShadow == SHOWSHADOW.UNSET && findLinkModel() is { } link)
        {
            m_showShadow = link.showShadow ? SHOWSHADOW.SHOW : SHOWSHADOW.HIDE;
        }
        return m_showShadow == SHOWSHADOW.UNSET ? SHOWSHADOW.HIDE : m_showShadow;
    }

    /// <summary>Call before each drawing, so that it also holds for parts that have just come.</summary>
    public void setShowShadow(bool show)
    {
        if (findLinkModel() is not { } link)
        {
            return;
        }
        m_showShadow = show ? SHOWSHADOW.SHOW : SHOWSHADOW.HIDE;
        link.ShowShadow(show);
        foreach (AttachMdl? item in m_attachs)
        {
            item?.m_obj?.findLinkModel()?.ShowShadow(show);
        }
    }

    [Spare]
    public bool isValidShadowScale() => m_character?.isValidShadowScale() ?? true;

    public void setModelAlpha(float startAlpha)
    {
        if (findLinkModel() is { } link)
        {
            link.setAlphaTween(startAlpha);
            link.initMaterialFlag();
        }
    }

    /// <param name="nowZeroAlpha">At once.</param>
    public void fadeoutAlpha(bool nowZeroAlpha)
    {
        m_character?.fadeoutAlpha(nowZeroAlpha);
        foreach (AttachMdl? item in m_attachs)
        {
            item?.fadeoutAlpha(nowZeroAlpha);
        }
    }

    public bool isFadeoutEnd() => m_character?.isFadeoutEnd() ?? true;

    public void resetDrawWait() => m_character?.resetDrawWait();

    public void cancelDrawWait() => m_character?.cancelDrawWait();

    public bool isDrawn() => m_character?.isDrawn() ?? false;

    public void setSkinColor(Colour skinBaseColor, Colour skinShadowColor, bool force)
    {
        m_skinBaseColor = skinBaseColor;
        m_skinShadowColor = skinShadowColor;
        m_character?.setSkinColor(skinBaseColor, skinShadowColor, force);
    }

    public Colour getSkinBaseColor() => m_skinBaseColor;

    public Colour getSkinShadowColor() => m_skinShadowColor;

    public void setEnableStompSmoke(bool enable)
    {
        m_enableStompSmoke = enable;
        m_character?.setEnableStompSmoke(enable);
    }

    public void setEnableShaderGlow(bool enable)
    {
        m_enableShaderGlow = enable;
        m_character?.setEnableShaderGlow(enable);
    }

    public StompSmoke? getStompSmokeComponent() => m_character?.getStompSmokeComponent();

    /// <summary>Has no effect before the body has loaded.</summary>
    public void SetEnableStone(bool enable)
    {
        if (findLinkModel() is { engineObject: not null } link)
        {
            m_enableStone = enable;
            link.SetEnableStone(enable);
        }
    }

    public void ShowTouchCollision(bool show) => findLinkModel()?.ShowTouchCollision(show);

    [Spare]
    public void setAmbientColor(int rgb) => m_character?.setAmbientColor(rgb);

    public void setDebug(bool debug) => m_character?.setDebug(debug);

    public void setCharacterName(string name) => m_setCharacterName = m_character?.setCharacterName(name) == true ? null : name;

    [Spare]
    public void setCharacterID(int id)
    {
        findLinkModel()?.characterID = id;
        foreach (AttachMdl? item in m_attachs)
        {
            item?.m_obj?.findLinkModel()?.characterID = id;
        }
    }

    public Node? getEngineObject() => m_character?.getEngineObject();

    public Node? getBoneEngineObject() => getEngineObject()?.Child("ch1:bone");

    private bool IsCoveredHair(int slot) =>
        slot == ATTACH_ID_HAIR && isHumanModel() && HeadHidesHair() && ModelIn(ATTACH_ID_HEAD)?.isError() == false;
}
