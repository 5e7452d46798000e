namespace yxMobile;

public sealed partial class CCollectionWindow
{
    /// <summary>One set of pictures.</summary>
    public sealed class CollectionDataSet
    {
        public int collectionId { get; init; }

        public string collectionName { get; init; } = "";

        /// <summary>For the whole set: names and counts.</summary>
        public IReadOnlyList<KeyValuePair<string, int>> completeRewardList { get; init; } = [];

        /// <summary>It has not been taken yet.</summary>
        public bool isCanReceiveCompleteReward { get; set; }
    }

    /// <summary>One picture of a set. Of those that are not owned nothing else is known.</summary>
    public sealed class CollectionItemDataSet
    {
        public bool isOwn { get; init; }

        public int itemId { get; init; }

        public string itemTitle { get; init; } = "";

        public string itemMessage { get; init; } = "";

        /// <summary>Of a post about it. Nothing shows it.</summary>
        public string itemLinkTwitterId { get; init; } = "";
    }
}
