namespace yxMobile;

/// <summary>The model of a character, and the silhouette that stands in for it while it loads.</summary>
public sealed partial class DrawObjectManagerObject
{
    /// <summary>Null only after <see cref="destroy"/>.</summary>
    public ORVPlayerCharacter? m_sprite;

    /// <summary>What the model wears.</summary>
    public AttachData[] m_attach = [];

    /// <summary>The model loads without a time limit.</summary>
    public bool m_fastCreateMode;

    /// <summary>The next image makes the model anew.</summary>
    public bool m_rebuildModel;
    private int m_modelBattleHitRadiusXZ;
    public Node? m_silhouetteObject;

    /// <summary>Seconds.</summary>
    public float m_silhouetteWaitTime, m_silhouetteShowTime, m_silhouetteHideTime;

    private DispBBox? m_dispBBox2;

    /// <returns>Percent.</returns>
    public int getModelScale() => m_sprite?.getScale() ?? m_modelScale;

    public float getModelHeight() => m_sprite?.getHeight() ?? 0;

    public int getModelNo() => m_sprite?.getModelNo() ?? 0;

    public string getModelName() => m_sprite?.getModelName() ?? "none";

    public int getMotion() => m_sprite?.getAction() ?? 0;

    public bool isJumping() => ORVPlayerCharacter.isJumpingActionNo(getMotion());

    /// <returns>The node of its model; null until that is loaded.</returns>
    public Node? getTransform() => m_sprite?.getEngineObject();

    /// <summary>Takes a model out of a cache in place of its own.</summary>
    public void attachSprite(ORVPlayerCharacter? model, bool clearTexturePattern)
    {
        if (model is null)
        {
            return;
        }
        m_sprite?.destroy(false);
        m_sprite = model;
        setActiveModel(true);
        if (clearTexturePattern)
        {
            model.clearTexturePattern();
        }
    }

    /// <param name="active">False lets the model fade where it stands, for the cache.</param>
    public void setActiveModel(bool active)
    {
        if (active)
        {
            m_sprite?.setActiveEngine(true);
            return;
        }
        m_sprite?.fadeoutAlpha(false);
        m_sprite?.setVisible(true);
        m_sprite?.findLinkModel()?.detachParticle();
    }

    public void setGlowLight(bool on)
    {
        ShaderGlowORV? glow = getTransform()?.Get<ShaderGlowORV>();
        if (on)
        {
            glow?.lightOn();
        }
        else
        {
            glow?.lightOff();
        }
    }

    public void updateModelHitRadius()
    {
        m_modelBattleHitRadiusXZ = Scaled(m_modelRadiusXZ + m_modelAddBattleRadiusXZ, m_modelScale);
    }

    /// <returns>The box around the character where it stands now.</returns>
    public DispBBox getDispBBox()
    {
        m_dispBBox2 ??= new(m_modelSize.m_value);
        m_dispBBox2.Update(m_nowPos.getX(), m_nowPos.getY(), m_nowPos.getZ(), m_nowRotate, m_modelScale);
        return m_dispBBox2;
    }

    /// <summary>Call when the model's size or centre has changed.</summary>
    public void updateDispBBox() => m_dispBBox2 = null;

    /// <summary>Puts model and silhouette where the character stands.</summary>
    public void PlaceModel()
    {
        m_sprite?.setPos(m_nowPos);
        updateSilhouettePos(m_nowPos);
    }

    /// <summary>Turns model and silhouette the way the character looks.</summary>
    public void TurnModel()
    {
        m_sprite?.setRotate((int)m_nowRotate);
        updateSilhouetteRotate(m_nowRotate);
    }

    public void updateSilhouetteRotate(float rotate) => m_silhouetteObject?.LocalEuler = new(0, -rotate, 0);

    public void updateSilhouettePos(Vector3D pos) => m_silhouetteObject?.Position = new(-pos.getX(), pos.getY(), pos.getZ());

    public void destroySilhouette()
    {
        if (m_silhouetteObject is not null)
        {
            Scene.Destroy(m_silhouetteObject);
            m_silhouetteObject = null;
        }
        m_silhouetteWaitTime = m_silhouetteShowTime = m_silhouetteHideTime = 0;
    }

    /// <summary>A length at a scale in percent, in whole units.</summary>
    public static int Scaled(int length, int percent) => (int)((long)length * percent / 100);

    private ORVPlayerCharacter? ReleaseModel(bool detachSprite, bool forceDetach)
    {
        destroySilhouette();
        updateDispBBox();
        getTransform()?.Get<DrawObjectInfo>()?.DeleteParam(this);

        ORVPlayerCharacter? model = m_sprite;
        bool keep = detachSprite && model is not null && model.isModelCreatedAll() && (forceDetach || !(model.isHumanModel() || model.isAttachedModel()));
        if (keep)
        {
            setActiveModel(false);
        }
        else
        {
            model?.destroy(false);
        }
        m_sprite = null;
        return keep ? model : null;
    }
}
