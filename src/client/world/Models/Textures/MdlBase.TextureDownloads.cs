/*
 * Fetches the package of a texture that a slot lacks, and shows the texture once it is there.
 * requestDownloadTexture marks the slot as busy and notes what it fetches; TextureArrived finds
 * the slot again by that note, makes the texture and then turns to the request that was parked
 * meanwhile. When making fails, the slot is marked with an error, and reloadTexture has to be
 * called repeatedly until its pause is over.
 */
namespace zq3d;

/// <summary>Textures that come in packages of their own. A slot fetches one at a time.</summary>
public partial class MdlBase
{
    private const int MostCountedRetries = 1000;

    /// <summary>The texture package that came last.</summary>
    private ResPool.ResourceContainer? m_texRes;

    public static DownloadDataInfo? getDownloadTextureInfo(string textureName, string? ugcResourceName, int texId) =>
        DownloadLists.getDownloadTextureInfo(textureName, ugcResourceName, texId) is { m_isValidHash: true } listed ? listed : null;

    /// <returns>False when the slot is busy, no list names the texture, or the request was refused.</returns>
    public bool requestDownloadTexture(int id, int attachId, int texId, string? ugcResourceName)
    {
        if (Slot(id) is not { } slot || slot.isDlRequesting()
            || slot.getTextureFileName_Primary(texId, ugcResourceName) is not { } name
            || getDownloadTextureInfo(name, ugcResourceName, texId) is not { } listed)
        {
            return false;
        }
        // Noted before the request goes out, because TextureArrived recognises the slot by the
        // busy flag and the data id.
        slot.setDlRequesting(true);
        slot.setDlId(texId);
        slot.setDlUgcResourceName(ugcResourceName);
        slot.setDlAttachId(attachId);
        slot.setDlReqId(listed.getDataId());
        var file = new ResourceIdDataSet(getTextureFilename(listed.getDataId(), ugcResourceName), listed.getHash(), 0);
        if (Request([file], DL_REQ_ID_TEXTURE | (uint)listed.getDataId()))
        {
            return true;
        }
        // Only the flag is taken back; the noted texture stays, and reloadTexture can ask for it
        // again.
        slot.setDlRequesting(false);
        return false;
    }

    public bool checkTextureError(int id) => Slot(id)?.isDlError() == true;

    /// <summary>Asks for the slot's texture again. The first call only starts the pause before that.</summary>
    public void reloadTexture(int id)
    {
        if (Slot(id) is not { } slot || !Resources.checkLeftQueue())
        {
            return;
        }
        // A retry time of 0 means that no pause has begun: this call stamps the time and leaves,
        // and a later one retries once RetryWait.IsOver agrees.
        bool isFirst = slot.getRetryTime() == 0;
        if (!isFirst && !RetryWait.IsOver(slot.getRetryTime(), slot.getRetryCnt()))
        {
            return;
        }
        slot.setRetryTime(JavaSystem.currentTimeMillisStatic());
        if (isFirst)
        {
            return;
        }
        if (slot.getRetryCnt() < MostCountedRetries)
        {
            slot.incRetryCnt();
        }
        var request = new SetTextureData(id, slot.getDlId(), slot.getDlUgcResourceName(), slot.getDlAttachId());
        // A parked texture above 0 that differs from the failed one takes its place; a parked 0
        // stays parked.
        if (slot.getDlNextId() > 0 && slot.getDlNextId() != slot.getDlId())
        {
            request = TakeParked(id, slot);
        }
        slot.setDlError(false);
        Choose(request);
        textureApply();
    }

    private void TextureArrived(int dataId, IDownloadResource? data)
    {
        // No match gives -1, for which Slot returns null, so an arrival that no slot waits for is
        // ignored.
        int id = Array.FindIndex(m_texPat, slot => slot is not null && slot.isDlRequesting() && slot.getDlReqId() == dataId);
        if (Slot(id) is not { } slot)
        {
            return;
        }
        // Must be cleared before setTexture or Choose runs, or they would park their request
        // instead of carrying it out.
        slot.setDlRequesting(false);
        var wanted = new SlotTexture(-1, slot.getDlId(), slot.getDlUgcResourceName(), slot.getDlAttachId());
        if (Register(data) is not { } package)
        {
            // Falls back to texture 0, unless that is the one that failed, which would only be
            // asked for again.
            if (wanted.TexId != 0)
            {
                setTexture(id, attachId: 0, texId: 0, ugcResourceName: null);
            }
            textureApply();
            Fail($"texture {dataId} is missing or damaged");
            return;
        }
        Replace(ref m_texRes, package);
        if (!Make(id, slot.getTextureFileName_Primary(wanted.TexId, wanted.UgcResourceName)!, wanted))
        {
            slot.setDlError(true); // so that drawing goes on with the retry that begins here
            reloadTexture(id);
        }
        // Here 0 is a real request, for the first texture; only -1 means that nothing is parked.
        if (slot.getDlNextId() < 0)
        {
            return;
        }
        SetTextureData next = TakeParked(id, slot);
        if (next.m_texId != wanted.TexId)
        {
            slot.setDlError(false);
            Choose(next);
        }
        textureApply();
    }

    private static SetTextureData TakeParked(int id, TexturePattern slot)
    {
        var parked = new SetTextureData(id, slot.getDlNextId(), slot.getDlNextUgcResourceName(), slot.getDlNextAttachId());
        // Emptied before the caller chooses the texture, since choosing may park a new request
        // that must not be wiped.
        slot.ClearParked();
        return parked;
    }
}
