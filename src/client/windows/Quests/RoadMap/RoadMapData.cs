/*
 * Holds the chapters and quests of the road map and reads them from a binary message.
 * RoadMapData.Read takes the head and then calls RoadMapChapterData.Read for each chapter, which
 * in turn calls RoadMapOne.Read for each quest. All three share one BinaryAdapter that moves
 * forward as it is read, so the order of the reads is the format itself. The two clear fields are
 * not part of the message and keep their defaults here.
 */
namespace yxMobile;

/// <summary>The way through the quests of the story.</summary>
public sealed partial class RoadMapData
{
    public int m_dataVersion;
    public List<RoadMapChapterData> m_roadMapChapterList = [];
    public int m_nextQuestId;

    /// <summary>The quest that was finished last has to be shown so.</summary>
    public bool m_clearEffectRequest;
    public int m_clearQuestId;

    public static RoadMapData Read(BinaryAdapter body)
    {
        // Fewest bytes that a chapter can take, given to readCount with the count still to be
        // read.
        const int leastChapter = 39;
        var map = new RoadMapData { m_dataVersion = body.readInt32() };
        for (int left = body.readCount(leastChapter); left > 0; left--)
        {
            map.m_roadMapChapterList.Add(RoadMapChapterData.Read(body));
        }
        map.m_nextQuestId = body.readInt32();
        return map;
    }

    /// <summary>One chapter, before a view of the world.</summary>
    public sealed class RoadMapChapterData
    {
        public int m_chapterId;
        public string m_preName = "", m_name = "";
        public int m_rewardAccept, m_backgroundId;
        public Vector3 m_cameraPos, m_cameraRot;
        public List<RoadMapOne> m_roadMapList = [];

        /// <summary>Finished quests.</summary>
        public int m_numberOfCompletes;

        internal static RoadMapChapterData Read(BinaryAdapter body)
        {
            // The numbers of a quest take 4 + 4 + 1 + 8 + 1 + 4 = 22 bytes, which leaves 1 for the
            // shortest name.
            const int leastQuest = 23;
            // Initialisers run in the order in which they are written, so swapping two of them
            // would misread the message.
            var chapter = new RoadMapChapterData { m_chapterId = body.readInt32(), m_preName = body.readString16S(), m_name = body.readString16S() };
            chapter.m_rewardAccept = body.readInt8();
            chapter.m_backgroundId = body.readInt16();
            chapter.m_cameraPos = new(body.readInt32(), body.readInt32(), body.readInt32());
            chapter.m_cameraRot = new(body.readInt32(), body.readInt32(), body.readInt32());
            for (int left = body.readCount(leastQuest); left > 0; left--)
            {
                // The message gives the chapter id once, so it is handed down to each quest.
                chapter.m_roadMapList.Add(RoadMapOne.Read(body, chapter.m_chapterId));
            }
            // Counted from the quests rather than read, hence only after the list is full.
            chapter.m_numberOfCompletes = chapter.m_roadMapList.Count(static quest => quest.m_questStatus == RoadMapOne.Completed);
            return chapter;
        }
    }

    /// <summary>One quest on the map of its chapter.</summary>
    public sealed class RoadMapOne
    {
        public const int Completed = 3;

        public int m_chapterId, m_questId, m_parentQuestId, m_questStatus;
        public Vector2 m_position;
        public int[] m_prizeArray = [];
        public int m_bossId;
        public string m_name = "";

        internal static RoadMapOne Read(BinaryAdapter body, int chapterId)
        {
            var quest = new RoadMapOne { m_chapterId = chapterId, m_questId = body.readInt32(), m_parentQuestId = body.readInt32(), m_questStatus = body.readInt8() };
            quest.m_position = new(body.readInt32(), body.readInt32());
            // A negative count gives an empty array, and the loop then reads nothing.
            quest.m_prizeArray = new int[Math.Max((sbyte)0, body.readInt8())];
            for (int i = 0; i < quest.m_prizeArray.Length; i++)
            {
                quest.m_prizeArray[i] = body.readInt16();
            }
            quest.m_bossId = body.readInt32();
            quest.m_name = body.readString8S();
            return quest;
        }
    }
}
