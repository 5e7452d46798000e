/*
 * Chooses the textures of face, chest and legs and puts them on the body. Worn clothes are kept in
 * m_attachTex and the plain ones beneath in m_baseTex, and textureApply picks between them
 * whenever either changes. A face item is written over the character's own face, whose number
 * stays in m_faceNo so that taking the item off can bring it back. PutTexture and TakeOffTexture
 * are the way in from the slots, and setAttachOffset fits the skirt to the leg item.
 */
namespace orv3DEngine;

/// <summary>Face and clothes: which texture goes into which texture slot of the body.</summary>
public sealed partial class ORVPlayerCharacter
{
    private const int FaceTexture = 0;
    private const int ChestTexture = 1;

    /// <summary>A leg texture's number plus this is its data id.</summary>
    private const int LegDataOfMen = 3000;
    private const int LegDataOfWomen = 4000;
    private const int NoSkirtForMen = 1;
    private const int NoSkirtForWomen = 2;

    /// <summary>Chest and legs, counted from 1; 0 for none.</summary>
    public readonly int[] m_attachTex = new int[2];
    /// <summary>
    /// Goes with m_attachTex index by index; null is passed on as an empty name.
    /// </summary>
    public readonly string?[] m_attachTexUgcResourceName = new string?[2];

    /// <summary>Chest and legs where no item is worn, counted from 1.</summary>
    public readonly int[] m_baseTex = new int[2];
    public int m_faceNo;

    /// <summary>The texture of the face item; 0 for none.</summary>
    public int m_attachFaceNo;
    public TextureFilter m_textureFilterMode = MdlBase.staticTextureFilterMode;

    /// <summary>A face or hair was asked for and has not reached its model yet.</summary>
    public bool m_hasUnsettingTexture;

    private static ReadOnlySpan<int> HumanFaceTextures => [FaceTexture, 3, 4];

    public void setFace(int faceNo)
    {
        if (m_character is not { } body)
        {
            return;
        }
        // The number is stored before the body is checked, so it is still known when the body has
        // loaded; m_hasUnsettingTexture marks that it has yet to be set.
        m_faceNo = faceNo;
        m_hasUnsettingTexture = !body.isModelCreated_LNP();
        if (m_hasUnsettingTexture)
        {
            return;
        }
        if (m_saveCache)
        {
            body.setSaveTextureCache(FaceTexture, 0, faceNo, null);
        }
        string name = body.getName() ?? "";
        bool human = name.Contains("pc01_f", StringComparison.Ordinal) || name.Contains("pc01_m", StringComparison.Ordinal);
        // The body's name decides, not isHumanModel: a match sets textures 0, 3 and 4, and any
        // other body gets only texture 0.
        foreach (int texture in human ? HumanFaceTextures : HumanFaceTextures[..1])
        {
            body.setTexture(texture, 0, faceNo, null);
        }
        body.textureApply();
    }

    public int getFace() => m_faceNo;

    public void setBaseTexture(int tex1No, int tex2No)
    {
        if (isHumanModel() && m_character is not null)
        {
            m_baseTex[0] = tex1No;
            m_baseTex[1] = tex2No;
            textureApply();
        }
    }

    /// <summary>Puts the chest and leg textures on the body.</summary>
    public void textureApply()
    {
        if (!isHumanModel() || m_character is not { } body)
        {
            return;
        }
        for (int i = 0; i < m_attachTex.Length; i++)
        {
            // A worn item comes first, then the base texture, then the first texture. Worn 5 gives
            // 4 after the step to counting from 0; worn 0 with base 3 gives 2; both 0 gives 0.
            int number = m_attachTex[i] > 0 ? m_attachTex[i] : Math.Max(m_baseTex[i], 1);
            // Index 0 is texture 1 for slot 8, and index 1 is texture 2 for slot 9.
            body.setTexture(ChestTexture + i, ATTACH_ID_CHEST + i, number - 1, m_attachTexUgcResourceName[i] ?? "");
        }
        body.textureApply();
    }

    public void setTextureFilterMode(TextureFilter filterMode)
    {
        m_textureFilterMode = filterMode;
        m_character?.setTextureFilterMode(filterMode);
    }

    public void clearTexturePattern() => m_character?.clearTexturePattern();

    /// <summary>Shows the skirt unless the leg texture does not go with one.</summary>
    public void setAttachOffset()
    {
        if (!isHumanModel() || getEngineObject() is null)
        {
            return;
        }
        // An empty leg slot has texture -1, and then women show the skirt and men do not.
        int legs = m_attachedItems[ATTACH_ID_LEG].m_texId;
        bool woman = m_modelNo == MODEL_WOMAN;
        // Leg texture 12 is looked up as 4012 for a woman and 3012 for a man. In the result, bit 1
        // rules the skirt out for men and bit 2 for women, so 3 hides it for both.
        bool show = legs == -1
            ? woman
            : (getInvalidSkirtList(legs + (woman ? LegDataOfWomen : LegDataOfMen)) & (woman ? NoSkirtForWomen : NoSkirtForMen)) == 0;
        if (show != isRendererSkirt())
        {
            setRendererSkirt(show);
        }
    }

    public void setRendererSkirt(bool enable) => findLinkModel()?.setRendererSkirt(enable);

    /// <summary>
    /// False also when there is no link model or it has no skirt, so setAttachOffset asks again at
    /// its next call if the skirt should show.
    /// </summary>
    public bool isRendererSkirt() => findLinkModel()?.m_rendererSkirt is { Enabled: true };

    private void PutTexture(Model body, int slot, int texId, string? ugcResourceName)
    {
        if (isEquipTexture(slot))
        {
            m_attachTex[slot - ATTACH_ID_CHEST] = texId;
            m_attachTexUgcResourceName[slot - ATTACH_ID_CHEST] = ugcResourceName;
            textureApply();
            return;
        }
        // m_faceNo is left alone, because TakeOffTexture needs it to restore the face.
        m_attachFaceNo = texId;
        foreach (int texture in HumanFaceTextures)
        {
            body.setTexture(texture, ATTACH_ID_FACE, texId, ugcResourceName);
        }
    }

    private void TakeOffTexture(int slot, bool destroy)
    {
        // The test for a worn texture spares the body a new round of texturing when detachAll
        // passes over empty slots.
        if (isEquipTexture(slot) && m_attachTex[slot - ATTACH_ID_CHEST] > 0)
        {
            m_attachTex[slot - ATTACH_ID_CHEST] = 0;
            m_attachTexUgcResourceName[slot - ATTACH_ID_CHEST] = null;
            if (!destroy)
            {
                textureApply();
            }
        }
        else if (slot == ATTACH_ID_FACE && m_attachFaceNo > 0)
        {
            m_attachFaceNo = 0;
            if (!destroy)
            {
                setFace(m_faceNo);
            }
        }
    }

    private void RetryClothes(Model body)
    {
        for (int i = 0; i < m_attachTex.Length; i++)
        {
            // Only worn clothes are loaded again after an error; a base texture has 0 in
            // m_attachTex and is passed over.
            if (m_attachTex[i] > 0 && body.checkTextureError(ChestTexture + i))
            {
                body.reloadTexture(ChestTexture + i);
            }
        }
    }
}
