/*
 * Removes characters that the newest list lacks. cleanUpObject goes through the groups and calls
 * Delete for each missing one, unless Lingers keeps it for a later image. Delete ends a selection
 * or shows the puff, then puts the freed model into the cache from which GiveModel takes it. A
 * delete notice removes nobody itself; it only ends the waiting time of a selected character.
 */
namespace yxMobile;

/// <summary>Lets the characters go that have left the images.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Within this distance a dying character stays until its death has shown.</summary>
    private const float DeathShowsWithin = 1600;

    /// <summary>
    /// Kept between calls to save allocations; its content counts only within one cleanUpObject.
    /// </summary>
    private readonly HashSet<long> _listedKeys = [];

    /// <summary>Deletes the characters that the list lacks.</summary>
    public void cleanUpObject(List<RenewObject> renewObjects)
    {
        _listedKeys.Clear();
        foreach (RenewObject record in renewObjects)
        {
            _listedKeys.Add(record.Key);
        }
        int before = getCharaListNum();
        foreach (DrawObjectManagerObjectGroup group in m_group)
        {
            for (int i = 0; i < group.m_list.Count; i++)
            {
                DrawObjectManagerObject dobj = group.m_list[i];
                if (_listedKeys.Contains(dobj.Key))
                {
                    // It is listed again, so a wait begun earlier must not count towards a later
                    // absence.
                    dobj.clearSelectedDeleteTimer();
                }
                else if (dobj.m_characterId != 0 && !Lingers(dobj))
                {
                    Delete(dobj);
                    // Only marked here and freed after the loop, so that the indexes hold while i
                    // runs.
                    group.setFreeMark(i);
                }
            }
            group.freeAll();
        }
        if (getCharaListNum() < before && !m_optLimitedGC)
        {
            Utilzq3d.systemGC("cleanUpObject");
        }
    }

    /// <summary>These are gone for good: even the selected one goes as soon as an image lacks it.</summary>
    public void recvDrawObjectDeleteNotify(BinaryAdapter body)
    {
        const int PairSize = 8;
        // The loop stops when the body runs out: a count of 3 with 16 bytes left reads two pairs.
        for (int left = body.readInt16(); left > 0 && body.leftSize() >= PairSize; left--)
        {
            int groupId = body.readInt32();
            int characterId = body.readInt32();
            getChara(groupId, characterId)?.setSelectedDeleteTimeout();
        }
    }

    /// <summary>
    /// There are two grounds to stay: being near while checkNoCharaDelete still says no, or being
    /// selected and alive until the timer runs out. The first holds for selected ones too, so a
    /// delete notice does not cut it short.
    /// </summary>
    private bool Lingers(DrawObjectManagerObject dobj) =>
        (dobj.calcDist(Game.m_myPos, 0) < DeathShowsWithin && !dobj.m_sprite!.checkNoCharaDelete(dobj.m_deadDeleteTimeSec)) ||
        (IsSelected(dobj) && !dobj.isDead() && dobj.m_hp > 0 && !dobj.checkSelectedDeleteTimer());

    private void Delete(DrawObjectManagerObject dobj)
    {
        if (IsSelected(dobj))
        {
            LoseSelection();
        }
        else if (dobj.isDead() && !CutscenePlays && dobj.getTransform() is { } body)
        {
            // Must come before cleanUp, which takes away the model that the puff copies.
            DeathPuff.Show(body, dobj.getModelScale() / 100f, Sounds);
        }
        dobj.m_draw = 0;
        deleteNotify(dobj);
        ModelCache cache = CacheOf(dobj.m_characterGroupId);
        if (dobj.cleanUp(detachSprite: true, forceDetach: true) is { } model)
        {
            cache.add(model, model.getKeyString());
        }
    }
}
