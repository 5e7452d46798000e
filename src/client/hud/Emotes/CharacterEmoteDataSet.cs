using System.Globalization;

namespace yxMobile;

/// <summary>The emotes of the character in play, its favourite slots as the server has them, and those that it used last.</summary>
public sealed class CharacterEmoteDataSet
{
    public const int MAX_SAVE_EMOTE_HISTORY = 9;

    private readonly SortedDictionary<int, EmoteData> m_characterEmoteDataList = [];
    private readonly List<int> m_characterFavoriteEmoteList = [], m_characterEmoteHistoryList = [];

    public SortedDictionary<int, EmoteData> GetCharacterEmoteDataList() => m_characterEmoteDataList;

    public List<EmoteData> GetCharacterEmoteDataList(EmoteData.EmoteType type) => [.. m_characterEmoteDataList.Values.Where(emote => emote.Type == type)];

    /// <summary>An id for each slot; one that is no known emote marks an empty slot. The emote frames edit it in place.</summary>
    public List<int> GetFavoriteList() => m_characterFavoriteEmoteList;

    /// <summary>The most recent first.</summary>
    public List<int> GetEmoteHistoryList() => m_characterEmoteHistoryList;

    /// <summary>A record for each slot; an empty slot gets one that cannot be played.</summary>
    public List<EmoteData> GetFavoriteEmoteDataList() => m_characterFavoriteEmoteList.ConvertAll(id =>
        m_characterEmoteDataList.GetValueOrDefault(id) ?? new(id, Texts.MES_INDEX_SP_02603, EmoteData.EmoteType.kMotion, 0, 0, 0, 0, 0, ""));

    /// <summary>Reads the older list, whose favourites are a text.</summary>
    /// <returns>False when it is malformed. What was read before stays.</returns>
    public bool Init(BinaryAdapter binAdp)
    {
        Clear();
        for (int left = binAdp.readInt32(); left > 0; left--)
        {
            var emote = new EmoteData(
                EmoteId: binAdp.readInt32(),
                Type: (EmoteData.EmoteType)binAdp.readInt32(),
                Param: binAdp.readInt32(),
                Name: binAdp.readStringS(),
                TargetMessage: binAdp.readStringS(),
                VEffectId: 0, VEffectScale: 0, SoundEffectId: 0, Flags: 0);
            if (!Add(emote, binAdp))
            {
                return false;
            }
        }
        string favorites = binAdp.readStringS();
        foreach (string slot in favorites.Length > 0 ? favorites.Split(',') : [])
        {
            if (!int.TryParse(slot, CultureInfo.InvariantCulture, out int id))
            {
                binAdp.ReportDamage("A favourite emote is not a number.");
                return false;
            }
            if (m_characterEmoteDataList.ContainsKey(id))
            {
                m_characterFavoriteEmoteList.Add(id);
            }
        }
        return true;
    }

    /// <summary>Reads the list whose records are chunks.</summary>
    /// <returns>False when it is malformed. What was read before stays.</returns>
    public bool Init_V2(BinaryAdapter binAdp)
    {
        Clear();
        for (int left = binAdp.readInt32(); left > 0 && binAdp.leftSize() > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = binAdp.chunkBlockStart();
            if (!Add(EmoteData.Read(binAdp) with { TargetMessage = binAdp.readSz2() }, binAdp))
            {
                return false;
            }
            chunk.end();
        }
        for (int left = binAdp.leftSize() > 0 ? binAdp.readInt32() : 0; left > 0 && binAdp.leftSize() > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = binAdp.chunkBlockStart();
            binAdp.skipInt8();
            m_characterFavoriteEmoteList.Add(binAdp.readInt32());
            chunk.end();
        }
        return true;
    }

    public void AddEmoteHistory(int emoteId)
    {
        RemoveEmoteHistoty(emoteId);
        m_characterEmoteHistoryList.Insert(0, emoteId);
        if (m_characterEmoteHistoryList.Count > MAX_SAVE_EMOTE_HISTORY)
        {
            m_characterEmoteHistoryList.RemoveAt(MAX_SAVE_EMOTE_HISTORY);
        }
    }

    public void RemoveEmoteHistoty(int emoteId) => m_characterEmoteHistoryList.Remove(emoteId);

    /// <returns>False, and nothing changes, when one of the emotes is unknown.</returns>
    [Spare]
    public bool registerFavoriteEmote(IEnumerable<int> emoteIds)
    {
        int[] ids = [.. emoteIds];
        if (!ids.All(m_characterEmoteDataList.ContainsKey))
        {
            return false;
        }
        m_characterFavoriteEmoteList.Clear();
        m_characterFavoriteEmoteList.AddRange(ids);
        SendFavorites();
        return true;
    }

    /// <summary>Tells the server the slots as they are now.</summary>
    public void SendFavorites() => Requests
        .clientEmoteRegisterFavoriteRequest(string.Join(',', m_characterFavoriteEmoteList.Select(static id => id.ToString(CultureInfo.InvariantCulture))));

    private void Clear()
    {
        m_characterEmoteDataList.Clear();
        m_characterFavoriteEmoteList.Clear();
    }

    private bool Add(EmoteData emote, BinaryAdapter from)
    {
        bool added = !from.IsCut && m_characterEmoteDataList.TryAdd(emote.EmoteId, emote);
        if (!added)
        {
            from.ReportDamage($"Emote {emote.EmoteId} is cut off or listed twice.");
        }
        return added;
    }
}
