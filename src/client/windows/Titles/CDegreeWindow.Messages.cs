namespace yxMobile;

/// <summary>What the server tells of titles. It may come while the window is closed.</summary>
public sealed partial class CDegreeWindow
{
    private const int Categories = 3;

    /// <summary>Announced as new since the window was closed last.</summary>
    private readonly List<DegreeData> m_newDegreeData = [];

    /// <summary>What can be worn in each category; null until a list has come.</summary>
    private List<DegreeData>[]? m_degreeDataList;

    /// <summary>What is chosen in each category; null until a list has come.</summary>
    private DegreeData[]? m_playerDegreeData;

    public void recvDegreeListFromByte(byte[] bytes, int bytesLength)
    {
        if (bytesLength == 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        DegreeData[] worn = [.. Enumerable.Range(0, Categories).Select(category => new DegreeData { m_id = body.readInt16(), m_category = category })];
        if (body.ReadList(body.readInt16(), ReadEntry) is not { } entries)
        {
            return;
        }
        m_playerDegreeData = worn;
        if (entries.Length == 0)
        {
            return;
        }
        m_degreeDataList = [[], [], []];
        foreach (DegreeData entry in entries.Where(static entry => entry.m_category is >= 0 and < Categories))
        {
            entry.m_newFlag = m_newDegreeData.Exists(known => known.m_category == entry.m_category && known.m_id == entry.m_id);
            m_degreeDataList[entry.m_category].Add(entry);
            DegreeData mine = worn[entry.m_category];
            mine.m_name = mine.m_id == entry.m_id ? entry.m_name : mine.m_name;
        }
    }

    public void recvDegreeNewDataFromByte(byte[] bytes, int bytesLength)
    {
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        m_newDegreeData.AddRange(body.ReadList(body.readInt16(), static entry => new DegreeData
        {
            m_id = entry.readInt16(),
            m_category = entry.readInt8(),
            m_name = entry.readString16S(),
        }) ?? []);
    }

    public void recvDegreeChangeFromByte(byte[] bytes, int bytesLength)
    {
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        bool works = body.readInt8() == 1;
        string message = body.readString16S();
        if (message.Length > 0 && View is { HasDialog: true } view) // an answer after the wait was given up has no button to go on with
        {
            view.setDialogWaitFlag(false, Texts.TITLES_OK, message);
            setMode(works ? MODE.ERROR : MODE.CHANGE_WAIT); // after a change there is nothing left to choose: the button closes the window
        }
    }

    private static DegreeData ReadEntry(BinaryAdapter body) => new()
    {
        m_id = body.readInt16(),
        m_category = body.readInt8(),
        m_name = body.readString16S(),
        m_info = body.readStringS(),
    };

    private DegreeData? Entry(int category, int index) => m_degreeDataList?.ElementAtOrDefault(category)?.ElementAtOrDefault(index);

    /// <summary>One part of a title.</summary>
    public sealed class DegreeData
    {
        public int m_id;

        /// <summary>0 left, 1 centre, 2 right.</summary>
        public int m_category;

        /// <summary>May be empty, as <see cref="m_info"/>.</summary>
        public string m_name = "", m_info = "";

        public bool m_newFlag;
    }
}
