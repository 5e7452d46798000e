namespace yxMobile;

/// <summary>The server keeps the palettes of each class. A record that an older client left on this machine is read, never written.</summary>
public sealed partial class ShortcutManager2
{
    public const int SHORTCUT_SAVE_MAGIC_NUMBER = 0x45671235, SHORTCUT_SAVE_VERSION = 3;

    private const string SHORTCUT_SAVE_NAME_BASE = "shortcut_data";
    private const int SHORTCUT_SAVE_NUM = 4, SHORTCUT_SAVE_JOB_MAX = 16;

    // A record is a header (magic number, version, owner), then a type and an id for each slot of each class.
    private const int SHORTCUT_SAVE_HEADER_SIZE = 3, OwnerIndex = 2;
    private const int SHORTCUT_SAVE_DATA_ONE_SIZE = PALLET_MAX * SHORTCUT_MAX * 2;
    private const int SHORTCUT_SAVE_DATA_ALL_SIZE = SHORTCUT_SAVE_JOB_MAX * SHORTCUT_SAVE_DATA_ONE_SIZE;
    private const int SAVE_DATA_SIZE = SHORTCUT_SAVE_HEADER_SIZE + SHORTCUT_SAVE_DATA_ALL_SIZE;
    private const int Unset = -1;

    /// <summary>Slots from the server's list show their names.</summary>
    public bool m_showInfoDispByRecvShortcutData = true;

    private readonly int[] m_saveData = new int[SAVE_DATA_SIZE];

    /// <summary>The number of this character's record, and the class whose shortcuts the palettes hold.</summary>
    private int m_saveId = Unset, m_classId = Unset;

    /// <summary>The server's first list has come. Until then empty palettes say nothing about what the character has.</summary>
    private bool _isListHeard;

    public static string SHORTCUT_SAVE_NAME =>
        BootOption.appStartId.Length > 0 ? $"{SHORTCUT_SAVE_NAME_BASE}_{BootOption.appStartId}" : SHORTCUT_SAVE_NAME_BASE;

    private static bool HasKnownClass => Game.m_myClass is >= 0 and < SHORTCUT_SAVE_JOB_MAX;

    public void save(bool saveServerMode)
    {
        if (saveServerMode)
        {
            saveServer();
        }
    }

    public void saveServer()
    {
        if (HasKnownClass && m_palletData.Length > 0 && (_isListHeard || Slots.Any(static one => one.Slot.m_type != SHORTCUT_TYPE_NOP)))
        {
            Requests.clientShortcutV2ListUpdate(Game.m_myClass, PALLET_MAX, SHORTCUT_MAX,
                [.. Slots.Select(static one => new SendMessage.ShortcutV2Data(one.Pallet, one.No, one.Slot.m_type, one.Slot.m_id))]);
        }
    }

    /// <summary>The server's list wins; for a class that it does not know it gets ours. A list that is cut changes nothing.</summary>
    public void recvShortcutV2ListNotify(BinaryAdapter body)
    {
        if (m_palletData.Length == 0)
        {
            loadShortcutOne();
        }
        body.skipInt8();
        int count = body.readInt8();
        _isListHeard = _isListHeard || !body.IsCut;
        if (count == 0 || body.ReadList(Math.Max(count, 0), ReadSection) is not { } sections || body.IsCut || sections.Any(static one => one.Entries is null))
        {
            return;
        }
        SendMessage.ShortcutV2Data[] entries = [.. sections.Where(static one => one.Class == Game.m_myClass).SelectMany(static one => one.Entries!)];
        if (entries.Length > 0)
        {
            resetShortcutAll();
            m_classId = Game.m_myClass;
            Array.ForEach(entries, entry => Apply(entry, m_showInfoDispByRecvShortcutData, fromLoad: true));
        }
        else
        {
            UploadOwn();
        }
        m_showInfoDispByRecvShortcutData = false;
        ShowAll();
        if (MainScreen_LeftLogChat.UseNewEmoteUI)
        {
            MainScreen.Instance?.CenterMessage?.ShortcutEmoteUpdate();
        }
    }

    /// <summary>Looks for the local record, unless that has been done.</summary>
    public void loadShortcutOne()
    {
        if (m_saveId == Unset)
        {
            load();
            m_classId = m_classId == Unset ? Game.m_myClass : m_classId;
        }
    }

    /// <summary>Adopts this character's record, and deletes those that are damaged or whose character is gone.</summary>
    public void load()
    {
        m_saveId = Unset;
        int? firstFree = null;
        for (int number = 0; number < SHORTCUT_SAVE_NUM; number++)
        {
            string name = $"{SHORTCUT_SAVE_NAME}_{number}";
            int[] record = RecordStore.loadIntBuffer(name) ?? [];
            if (record is [SHORTCUT_SAVE_MAGIC_NUMBER, SHORTCUT_SAVE_VERSION, int owner, ..] && owner == Game.m_myCharacterId)
            {
                Adopt(number, record);
                return;
            }
            if (record is [SHORTCUT_SAVE_MAGIC_NUMBER, SHORTCUT_SAVE_VERSION, int other, ..] && MayExist(other))
            {
                continue;
            }
            if (record.Length > 0)
            {
                RecordStore.deleteIntBuffer(name);
            }
            firstFree ??= number;
        }
        m_saveId = firstFree ?? SHORTCUT_SAVE_NUM - 1;
        Array.Clear(m_saveData);
    }

    /// <summary>Fills the palettes from the adopted record, for the present class.</summary>
    public void setLoadData()
    {
        if (m_saveId == Unset || m_saveData[OwnerIndex] != Game.m_myCharacterId || !HasKnownClass)
        {
            return;
        }
        resetShortcutAll();
        int at = SHORTCUT_SAVE_HEADER_SIZE + SHORTCUT_SAVE_DATA_ONE_SIZE * Game.m_myClass;
        foreach ((int pallet, int no, _) in Slots)
        {
            Apply(new(pallet, no, m_type: m_saveData[at], m_id: m_saveData[at + 1]), showInfoDisp: true, fromLoad: false);
            at += 2;
        }
        m_classId = Game.m_myClass;
        ShowAll();
    }

    private static bool MayExist(int characterId) =>
        OwnCharacters.getCharaSelData() is not { } list
        || list.findCharaSelOne(characterId) is not null;

    private static (int Class, SendMessage.ShortcutV2Data[]? Entries) ReadSection(BinaryAdapter body) =>
        (body.readInt8(), body.ReadList(body.readInt16(), ReadEntry));

    private static SendMessage.ShortcutV2Data ReadEntry(BinaryAdapter body)
    {
        var entry = new SendMessage.ShortcutV2Data(
            m_palletNo: body.readInt8(),
            m_index: body.readInt8(),
            m_type: body.readInt8(),
            m_id: body.readInt32());
        body.readString8S();
        body.skipData(2 * sizeof(int));
        return entry;
    }

    private void Adopt(int number, int[] record)
    {
        if (record.Length >= SAVE_DATA_SIZE)
        {
            m_saveId = number;
            record.AsSpan(0, SAVE_DATA_SIZE).CopyTo(m_saveData);
            setLoadData();
        }
    }

    private void UploadOwn()
    {
        if (m_saveId == Unset)
        {
            loadShortcutOne();
        }
        else if (m_classId != Game.m_myClass)
        {
            setLoadData();
        }
        saveServer();
    }

    private void Apply(SendMessage.ShortcutV2Data entry, bool showInfoDisp, bool fromLoad)
    {
        (int pallet, int no, int type, int id) = entry;
        bool isSet = type switch
        {
            SHORTCUT_TYPE_SKILL => setShortcutSkill(pallet, no, Game.getSkillDataSetFromAll(id), showInfoDisp),
            SHORTCUT_TYPE_ITEM => setShortcutItem(pallet, no, id, showInfoDisp, fromLoad),
            SHORTCUT_TYPE_EMOTE => setShortcutEmote(pallet, no, id, showInfoDisp, fromLoad),
            _ => false,
        };
        if (!isSet)
        {
            clearShortcut(pallet, no);
        }
    }
}
