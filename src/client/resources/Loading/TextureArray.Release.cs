/*
 * Textures whose last hold was given back wait in m_deleteResources under their short names, and a
 * new hold takes them out again. Each pass of proceed ages them and hands those past Stay to
 * removeTextureInfo, which gives the container back and frees the number for create to use again.
 * destroyAll drops everything at once, held or not.
 */
namespace yxMobile;

/// <summary>Frees what no model uses. The first texture stays: it stands for those that are missing.</summary>
public sealed partial class TextureArray
{
    /// <summary>Seconds that a texture stays after its last hold.</summary>
    private const float Stay = 3;

    // Milliseconds
    private const int m_deleteLimitTime = 5;
    private int m_waitProcTime;

    private readonly Dictionary<string, TextureInfo> m_deleteResources = [];
    private readonly List<string> m_deleteKeyList = [];

    /// <summary>Once a frame.</summary>
    public void proceed(float oneFrameSpeed)
    {
        // A pause of 40 with frames of 16 goes to 24, 8 and -8, and the fourth frame makes the
        // next pass.
        if (m_waitProcTime >= 1)
        {
            m_waitProcTime -= PassTime.Milliseconds;
            return;
        }
        m_waitProcTime = 0;
        long start = JavaSystem.currentTimeMillisStatic();
        foreach ((string name, TextureInfo info) in m_deleteResources)
        {
            info.addDelElapsedTime(PassTime.Seconds);
            // The first expired texture goes whatever the clock says, so a slow pass still gets
            // on; more follow only within the time limit.
            if (info.delElapsedTime > Stay && (m_deleteKeyList.Count == 0 || JavaSystem.currentTimeMillisStatic() - start <= m_deleteLimitTime))
            {
                removeTextureInfo(info);
                m_deleteKeyList.Add(name);
            }
        }
        if (m_deleteKeyList.Count == 0)
        {
            return;
        }
        // Names that removeTextureInfo refused leave the queue as well.
        foreach (string name in m_deleteKeyList)
        {
            m_deleteResources.Remove(name);
        }
        m_deleteKeyList.Clear();
        m_waitProcTime = JavaSystem.currentTimeMillisStatic() - start > m_deleteLimitTime ? ResourceManager.PauseAfterLongPass
            : DownloadResourceInfoManager.PauseAfterPass;
    }

    public void addDeleteLink(TextureInfo info) => m_deleteResources[info.nameOnly] = info;

    public void removeDeleteLink(TextureInfo info) => m_deleteResources.Remove(info.nameOnly);

    /// <summary>Unless somebody holds it.</summary>
    public void removeTextureInfo(TextureInfo info)
    {
        int index = indexOf(info.name);
        // Below 1 means an unknown name (-1) or the first texture (0). The last test spares
        // another texture that now has this name.
        if (info.refCounter != 0 || index < 1 || m_texInfoArray[index] != info)
        {
            return;
        }
        m_nameIdMap.Remove(info.nameOnly);
        info.release();
        // The slot stays as null, so other textures keep their numbers.
        m_texInfoArray[index] = null;
        m_freeIndexList.Enqueue(index);
    }

    /// <summary>All textures, in use or not.</summary>
    public void destroyAll()
    {
        foreach (TextureInfo? info in m_texInfoArray)
        {
            info?.release();
        }
        m_texInfoArray.Clear();
        m_nameIdMap.Clear();
        m_freeIndexList.Clear();
        m_deleteResources.Clear();
    }
}
