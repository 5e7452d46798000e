/*
 * Decides which texture each slot of a model shows. setTexture acts at once when the model can
 * take textures, and otherwise queues the request. TaskTextureSlot sets up one slot per call and
 * then switches to TASK_SET_TEXTURE, in which taskSetTextureProcess works off the queue, one
 * request per call. Both ways lead to Choose, which tries what the slot already made, then what is
 * loaded, and at last a download. m_texPat and m_currentTex run in parallel by slot, so MakeSlots
 * and DropSlots change them together.
 */
using System.Globalization;

namespace zq3d;

/// <summary>Texture slots: each shows one texture of a numbered family. Requests wait while the model loads.</summary>
public partial class MdlBase
{
    private readonly List<SetTextureData> m_setTextureDataList = [];
    /// <summary>
    /// Index of the next waiting request to apply; TaskTextureSlot sets it to 0 before the queue is
    /// worked off.
    /// </summary>
    private int m_taskSetTextureProcessCount;
    private List<SetTextureData>? m_savedTextureCacheSet;

    /// <summary>By slot; null until the slot is set up.</summary>
    private TexturePattern?[] m_texPat = [];

    private SlotTexture[] m_currentTex = [];
    /// <summary>
    /// Number of slots set up so far, and thus the index of the next one.
    /// </summary>
    private int m_loadedTexCnt;

    private bool TakesTextures => !m_async || isModelBaseCreated_ST();

    /// <param name="id">The slot.</param>
    /// <param name="update">Replaces a request that waits for the same slot.</param>
    public void setTexture(int id, int attachId, int texId, string? ugcResourceName, bool update = true)
    {
        long start = JavaSystem.currentTimeMillisStatic();
        if (!TakesTextures)
        {
            setTextureLater(id, attachId, texId, ugcResourceName, update);
        }
        else if (Slot(id) is { } slot)
        {
            Choose(id, slot, attachId, texId, ugcResourceName);
        }
        // Counts the time even when the request was only queued or the slot does not exist.
        ms_constructTime += JavaSystem.currentTimeMillisStatic() - start;
    }

    public void setTextureLater(int id, int attachId, int texId, string? ugcResourceName, bool update)
    {
        var request = new SetTextureData(id, texId, ugcResourceName, attachId);
        // Keeps one entry per slot. A replacement stays at its old place in the queue; with update
        // false the earlier request wins.
        int waiting = m_setTextureDataList.FindIndex(other => other.m_id == id);
        if (waiting < 0)
        {
            m_setTextureDataList.Add(request);
        }
        else if (update)
        {
            m_setTextureDataList[waiting] = request;
        }
    }

    /// <summary>Applies one waiting request.</summary>
    /// <returns>False when none was left.</returns>
    public bool taskSetTextureProcess()
    {
        if (m_task != TASK_SET_TEXTURE)
        {
            return false;
        }
        // With two requests, the calls return true, true and then false, and the last one empties
        // the queue.
        bool remains = m_taskSetTextureProcessCount < m_setTextureDataList.Count;
        if (remains)
        {
            SetTextureData request = m_setTextureDataList[m_taskSetTextureProcessCount++];
            Choose(request);
        }
        else
        {
            m_setTextureDataList.Clear();
        }
        textureApply();
        return remains;
    }

    /// <returns>The index in the texture registry; -1 for none.</returns>
    public int getTexture(int id) => (uint)id < m_currentTex.Length ? m_currentTex[id].Index : -1;

    /// <summary>
    /// True as well for a model without slots, and a slot not yet set up counts as applied.
    /// </summary>
    public bool isTextureAppliedAll() => Array.TrueForAll(m_texPat, isTextureApplied);

    public bool isTextureAppliedAt(int id) => isTextureApplied(Slot(id));

    /// <summary>
    /// A parked 0 counts as applied, since only ids from 1 up are waited for.
    /// </summary>
    public static bool isTextureApplied(TexturePattern? pattern) => pattern is null || !pattern.isDlRequesting() && pattern.getDlNextId() < 1;

    /// <summary>Textures are looked up anew at their next use.</summary>
    public void clearTexturePattern()
    {
        // Only the remembered textures go; m_currentTex is untouched, so getTexture still gives
        // the same index.
        foreach (TexturePattern? slot in m_texPat)
        {
            slot?.m_textures.Clear();
        }
    }

    public void setSaveTextureCache(int id, int attachId, int texId, string? ugcResourceName)
    {
        if (!checkSavedTextureCache(id, attachId, texId, ugcResourceName))
        {
            (m_savedTextureCacheSet ??= []).Add(new(id, texId, ugcResourceName, attachId));
        }
    }

    /// <summary>
    /// Compares slot and texture id alone; attachId and ugcResourceName play no part, so a second
    /// entry that differs only in these is not added.
    /// </summary>
    public bool checkSavedTextureCache(int id, int attachId, int texId, string? ugcResourceName) =>
        m_savedTextureCacheSet?.Exists(saved => saved.m_id == id && saved.m_texId == texId) == true;

    /// <summary>
    /// The cast turns a negative id into a huge number, so one comparison covers both ends of the
    /// range.
    /// </summary>
    private TexturePattern? Slot(int id) => (uint)id < m_texPat.Length ? m_texPat[id] : null;

    private void MakeSlots(int count)
    {
        m_texPat = new TexturePattern?[count];
        m_currentTex = new SlotTexture[count];
        // A default SlotTexture would have index 0, which getTexture would report as a texture;
        // None has -1.
        Array.Fill(m_currentTex, SlotTexture.None);
    }

    private void DropSlots()
    {
        m_texPat = [];
        m_currentTex = [];
    }

    private void TaskTextureSlot()
    {
        if (m_loadedTexCnt < m_texPat.Length)
        {
            int id = m_loadedTexCnt++;
            m_texPat[id] = ReadSlot(m_mtxt!, id);
            // With update false, this default does not displace a texture that was requested for
            // the slot while the model was loading.
            setTexture(id, attachId: 0, texId: 0, ugcResourceName: null, update: false);
        }
        // Tested in the same call that reads the last slot: with three slots the third call
        // switches the task, and with none the first does.
        if (m_loadedTexCnt >= m_texPat.Length)
        {
            m_taskSetTextureProcessCount = 0;
            m_task = TASK_SET_TEXTURE;
        }
    }

    private TexturePattern ReadSlot(IBN file, int id)
    {
        // Follows the slot number to a section name and from there to its "id". If any step fails,
        // patternId is -1 and the slot's entry under "texture" serves as both name and pattern.
        int patterns = file.getId("texturePattern");
        string? sectionName = patterns < 0 ? null : file.getText(patterns, id.ToString(CultureInfo.InvariantCulture), null);
        int section = sectionName is null ? -1 : file.getId(sectionName);
        int patternId = section < 0 ? -1 : file.getInt(section, "id", -1);

        TexturePattern slot = patternId != -1 ? new(sectionName!) : new(file.TextAt(file.getId("texture"), id));
        string pattern = Folder + (patternId != -1 ? file.getText(section, "pattern", "") : slot.getName());
        slot.setTextureFileNamePattern_Primary(pattern);
        // Both patterns start out the same; they differ only after one of them is set anew.
        slot.setTextureFileNamePattern_Secondary(pattern);
        return slot;
    }

    /// <summary>
    /// Goes through setTexture, so the request is queued again if the model cannot take textures
    /// yet.
    /// </summary>
    private void Choose(SetTextureData request) => setTexture(request.m_id, request.m_attachId, request.m_texId, request.m_ugcResourceName);

    private void Choose(int id, TexturePattern slot, int attachId, int texId, string? ugcResourceName)
    {
        // Negative ids count as 0, so the file name below cannot be null.
        int key = Math.Max(texId, 0);
        if (slot.isDlRequesting())
        {
            // A slot holds one parked request, so the latest replaces any earlier one.
            slot.Park(key, ugcResourceName, attachId);
            return;
        }
        string primary = slot.getTextureFileName_Primary(key, ugcResourceName)!;
        // The remembered index must still be the one the registry gives for this name. The name
        // depends on ugcResourceName too, which the dictionary key leaves out.
        if (slot.m_textures.TryGetValue(key, out SlotTexture known) && known.Index == ta.indexOf(primary))
        {
            Show(id, known);
            return;
        }
        slot.m_textures.Remove(key); // the registry has let it go

        var wanted = new SlotTexture(-1, key, ugcResourceName, attachId);
        if (slot.isTextureFileName_Primary() && Make(id, primary, wanted))
        {
            return;
        }
        if (slot.isTextureFileName_Secondary() && Make(id, slot.getTextureFileName_Secondary(key, ugcResourceName)!, wanted))
        {
            // The name that worked becomes the primary one, so the next choice tries it first.
            slot.moveTextureFileNameSecondary2Primary();
            return;
        }
        // The inner call has key 0 and so cannot recurse again. With a ugcResourceName the file
        // name is the same for each id, so texture 0 would be no substitute.
        if (key > 0 && string.IsNullOrEmpty(ugcResourceName))
        {
            Choose(id, slot, attachId, 0, ugcResourceName); // something to see meanwhile
        }
        // If texture 5 is wanted and texture 0 is not loaded either, the inner call may have begun
        // to fetch 0. Then 5 is parked, and TextureArrived chooses it once 0 is there; otherwise 5
        // is requested right away.
        if (slot.isDlRequesting())
        {
            slot.Park(key, ugcResourceName, attachId); // the first texture must be fetched too
        }
        else
        {
            requestDownloadTexture(id, attachId, key, ugcResourceName);
        }
    }

    /// <summary>Takes a texture that is loaded into the registry, and shows it.</summary>
    private bool Make(int id, string fileName, SlotTexture wanted)
    {
        // False here or below changes nothing in the slot, so the caller can go on to another name
        // or a download.
        if (!ta.checkCreate(ResPool.getNameOnly(fileName), resPool))
        {
            return false;
        }
        int index = ta.createFromFile(fileName, wanted.UgcResourceName, wanted.AttachId, resPool, REF_NAME);
        if (index < 0)
        {
            return false;
        }
        ta.releaseRefCounter(index, REF_NAME); // the texture array takes its own hold
        // Remembered under the texture id and shown in one step; the slot exists, because callers
        // got it from Slot.
        Show(id, m_texPat[id]!.m_textures[wanted.TexId] = wanted with { Index = index });
        ms_currentFrameSetTextureNum++;
        return true;
    }

    private void Show(int id, SlotTexture texture)
    {
        // Set before textureApply, so that it finds the new choice.
        m_currentTex[id] = texture;
        textureApply();
    }

    /// <summary>What a reload must ask for again: the requests that wait, else what the slots show.</summary>
    private SetTextureData[] WantedTextures() =>
    [
        .. m_currentTex.Select(static (shown, id) => new SetTextureData(id, shown.TexId, shown.UgcResourceName, shown.AttachId))
            .Where(shown => getTexture(shown.m_id) >= 0),
        .. m_setTextureDataList,
    ];

    /// <summary>
    /// WantedTextures must be read before this, because DropSlots empties m_currentTex. Waiting
    /// requests stay in m_setTextureDataList.
    /// </summary>
    private void ReleaseTextures()
    {
        m_texArray?.release();
        m_texArray = null;
        DropSlots();
        Replace(ref m_texRes, null);
        m_savedTextureCacheSet = null;
    }

    /// <summary>A request for a texture.</summary>
    /// <param name="m_id">The slot.</param>
    public sealed record SetTextureData(int m_id, int m_texId, string? m_ugcResourceName, int m_attachId);
}
