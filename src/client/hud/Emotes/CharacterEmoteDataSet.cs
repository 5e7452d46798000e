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
    /// <exception cref="InvalidDataException">The list is malformed. What was read before stays.</exception>
    public void Init(BinaryAdapter binAdp)
    {
        Clear();
        for (int left = binAdp.readInt32(); left > 0; left--)
        {
            Add(new(
                EmoteId: binAdp.readInt32(),
                Type: (EmoteData.EmoteType)binAdp.readInt32(),
                Param: binAdp.readInt32(),
                Name: binAdp.readStringS(),
                TargetMessage: binAdp.readStringS(),
                VEffectId: 0, VEffectScale: 0, SoundEffectId: 0, Flags: 0));
        }
        string favorites = binAdp.readStringS();
        foreach (string slot in favorites.Length > 0 ? favorites.Split(',') : [])
        {
            if (!int.TryParse(slot, CultureInfo.InvariantCulture, out int id))
            {
                throw new InvalidDataException("A favourite emote is not a number.");
            }
            if (m_characterEmoteDataList.ContainsKey(id))
            {
                m_characterFavoriteEmoteList.Add(id);
            }
        }
    }

    /// <summary>Reads the list whose records are chunks.</summary>
    /// <exception cref="InvalidDataException">The list is malformed. What was read before stays.</exception>
    public void Init_V2(BinaryAdapter binAdp)
    {
        Clear();
        for (int left = binAdp.readInt32(); left > 0 && binAdp.leftSize() > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = binAdp.chunkBlockStart();
            Add(EmoteData.Read(binAdp) with { TargetMessage = binAdp.readSz2() });
            chunk.end();
        }
        for (int left = binAdp.leftSize() > 0 ? binAdp.readInt32() : 0; left > 0 && binAdp.leftSize() > 0; left--)
        {
            BinaryAdapter.ChunkBlock chunk = binAdp.chunkBlockStart();
            binAdp.skipInt8();
            m_characterFavoriteEmoteList.Add(binAdp.readInt32());
            chunk.end();
        }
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
    public void SendFavorites() => Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE)
        .clientEmoteRegisterFavoriteRequest(string.Join(',', m_characterFavoriteEmoteList.Select(static id => id.ToString(CultureInfo.InvariantCulture))));

    private void Clear()
    {
        m_characterEmoteDataList.Clear();
        m_characterFavoriteEmoteList.Clear();
    }

    private void Add(EmoteData emote)
    {
        if (!m_characterEmoteDataList.TryAdd(emote.EmoteId, emote))
        {
            throw new InvalidDataException($"Emote {emote.EmoteId} is listed twice.");
        }
    }
}
