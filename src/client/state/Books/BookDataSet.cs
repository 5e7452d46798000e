namespace yxMobile;

/// <summary>One adventure book. A slot for a chapter or a page is null until the server has filled it; the array is null without slots.</summary>
public sealed class BookDataSet
{
    public int m_book_id;
    public string m_name = "";
    public ChapterDataSet?[]? m_chapters;

    public sealed class ChapterDataSet
    {
        public int m_uniq_id, m_chapter_id;
        public string m_name = "";
        public PageDataSet?[]? m_pages;
    }

    public sealed class PageDataSet
    {
        public int m_uniq_id;

        /// <summary>All proofs are met; the reward was taken.</summary>
        public bool m_completed, m_accepted;

        /// <summary>A bit for each proof that is met, and how many proofs there are.</summary>
        public int m_flags, m_flagNum;
        public string m_name = "", m_story = "", m_hint = "";
        public int m_levelType, m_levelMin = 1, m_levelMax = 1, m_dispNo, m_iconId;

        /// <summary>Bits of the classes that can take the reward.</summary>
        public int m_classFilter;

        /// <summary>One for each proof; null without any.</summary>
        public int[]? m_iconIds, m_dispSizes;

        /// <summary>It is meant for characters of this level.</summary>
        [Spare]
        public bool checkLevel(int level) => level >= m_levelMin && level <= m_levelMax;

        /// <summary>Takes another page's values. An empty text leaves the old one.</summary>
        public void update(PageDataSet page)
        {
            m_name = page.m_name.Length > 0 ? page.m_name : m_name;
            m_story = page.m_story.Length > 0 ? page.m_story : m_story;
            m_hint = page.m_hint.Length > 0 ? page.m_hint : m_hint;
            m_uniq_id = page.m_uniq_id;
            m_completed = page.m_completed;
            m_accepted = page.m_accepted;
            m_levelType = page.m_levelType;
            m_levelMin = page.m_levelMin;
            m_levelMax = page.m_levelMax;
            m_dispNo = page.m_dispNo;
            m_iconId = page.m_iconId;
            m_classFilter = page.m_classFilter;
            m_flags = page.m_flags;
            m_flagNum = page.m_flagNum;
            m_iconIds = page.m_iconIds;
            m_dispSizes = page.m_dispSizes;
        }
    }
}
