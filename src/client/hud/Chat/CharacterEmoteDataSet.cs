/*
 * Holds emotes under integer keys, walked in ascending order, beside a list of favourites; both
 * collections live as long as the object.
 */
namespace yxMobile;

/// <summary>The gestures that the character knows.</summary>
public sealed partial class CharacterEmoteDataSet
{
    public void Init(BinaryAdapter body) => NotBuilt.Yet();

    public void Init_V2(BinaryAdapter body) => NotBuilt.Yet();

    public readonly SortedDictionary<int, EmoteData> m_characterEmoteDataList = [];
    public readonly List<int> m_characterFavoriteEmoteList = [];

    public void AddEmoteHistory(int emoteId) => NotBuilt.Yet();
}
