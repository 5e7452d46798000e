namespace zq3d;

/// <summary>Drawing: the link gets the textures when they have changed, and hears that the model is wanted in this frame.</summary>
public partial class MdlBase
{
    /// <summary>Holds the textures that the slots show.</summary>
    private TextureArray.TextureInfoArray? m_texArray;

    private bool m_updatedTexArray;

    /// <summary>The slots were set again because a texture was missing. That is tried once: what is missing then stays so.</summary>
    private bool m_repairedTextures;

    /// <summary>Gathers what the slots show, for the next drawing.</summary>
    public void textureApply()
    {
        if (!TakesTextures || m_currentTex.Length == 0)
        {
            return;
        }
        TextureArray.TextureInfoArray? before = m_texArray;
        m_texArray = ta.makeTextures(Array.ConvertAll(m_currentTex, static shown => shown.Index), REF_NAME);
        before?.release();
        m_updatedTexArray = true;
    }

    /// <summary>Call it in each frame in which the model is to be seen.</summary>
    public void draw()
    {
        if (!isVisible() || m_task != TASK_FINISHED || !m_figure.Live())
        {
            return;
        }
        for (int id = 0; id < m_texPat.Length; id++)
        {
            if (checkTextureError(id))
            {
                reloadTexture(id);
            }
        }
        if (m_drawWait)
        {
            m_drawWait = false;
            return;
        }
        if (m_updatedTexArray && m_texArray is not null)
        {
            SendTextures(m_texArray);
        }
        if (findLinkModel() is { } link)
        {
            link.callWatch(link.DrawWatcher);
        }
        m_drawn = true;
    }

    private void SendTextures(TextureArray.TextureInfoArray textures)
    {
        if (!m_repairedTextures && !IsComplete(textures))
        {
            m_repairedTextures = true;
            for (int id = 0; id < m_currentTex.Length; id++)
            {
                SlotTexture shown = m_currentTex[id];
                setTexture(id, shown.AttachId, shown.TexId, shown.UgcResourceName);
            }
            textureApply();
            return;
        }
        m_updatedTexArray = m_repairedTextures = false;
        MessageParam command = EngineLink.createMessageParam(LinkModel.MID.SetTexture);
        command[LinkModel.PN.TextureArray] = textures;
        command[LinkModel.PN.UgcResourceName] = m_ugcResourceName;
        command[LinkModel.PN.AttachId] = m_attachId;
        try
        {
            sendMessageToLinkModel(command);
        }
        catch (Exception e) // a fault in the content must not end the frame
        {
            Log.Warning($"Model {m_modelId} cannot take its textures: {e.Message}");
        }
    }

    private static bool IsComplete(TextureArray.TextureInfoArray textures)
    {
        for (int i = 0; i < textures.Length; i++)
        {
            if (textures[i] is not { } entry || !entry.texture.Live())
            {
                return false;
            }
        }
        return true;
    }
}
