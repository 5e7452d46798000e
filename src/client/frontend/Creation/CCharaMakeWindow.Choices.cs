using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>What there is to choose from, and how the character looks with it.</summary>
public sealed partial class CCharaMakeWindow
{
    // Places in the list of choices.
    public const int MCID_SEX = 0, MCID_CLASS = 1, MCID_FACE = 2, MCID_HAIRTYPE = 3, MCID_HAIRCOLOR = 4, MCID_DRESSUP_SET_ID = 5, MCID_MAX = 6;

    private const int Chest = 8, Legs = 9, ChestSlot = 4, LegsSlot = 5, Armour = 101, Sword = 2000, Staff = 2001, StaffType = 3;

    /// <summary>What the server calls each choice. Faces have a row for men and one for women, clothes one for each class.</summary>
    private static readonly int[][][] CREATE_DATA_TBL =
    [
        [[0, 1]],
        [[0, 2, 4, 1]],
        [
            [11, 12, 17, 18, 21, 19, 0, 16, 7, 15, 23, 24, 14, 22, 26, 2, 13, 20, 3, 25, 1, 4],
            [11, 12, 17, 20, 3, 14, 13, 24, 19, 2, 18, 25, 0, 15, 26, 21, 7, 1, 16, 22, 4, 23],
        ],
        [[12, 13, 14, 0, 1, 2, 4, 5, 6, 7, 8, 9, 15, 16, 17, 18, 19, 20, 21, 22]],
        [[1, 2, 3, 4, 5, 6, 7, 8, 9, 12, 13, 14, 17, 18, 19, 20, 21, 22, 23]],
        [[1000, 1001], [2000, 2001], [3000, 3001], [4000, 4001]],
    ];

    // What suits everybody: the game chooses among these.
    private static readonly int[][] s_goodFaces = [[0, 1, 7, 2], [0, 1, 18, 2]];
    private static readonly int[] s_goodHair = [0, 1, 2, 3, 4, 5, 6, 7, 10, 11, 14, 15, 16, 17, 19];

    private readonly int[] m_createValue = new int[MCID_MAX];

    /// <returns>How many values a choice has.</returns>
    public static int CountOf(int slot) => CREATE_DATA_TBL[slot][0].Length;

    /// <returns>The present value of a choice, counted from 0.</returns>
    public int ValueOf(int slot) => m_createValue[slot];

    public int getClassId() => ServerValue(MCID_CLASS);

    /// <param name="sex">The game chooses the looks; -1 for the first of everything.</param>
    public void setPlayerModel(int sex)
    {
        Array.Clear(m_createValue);
        if (sex >= 0)
        {
            m_createValue[MCID_SEX] = sex;
            m_createValue[MCID_FACE] = Pick(s_goodFaces[sex]);
            m_createValue[MCID_HAIRTYPE] = Pick(s_goodHair);
            m_createValue[MCID_HAIRCOLOR] = System.Random.Shared.Next(CountOf(MCID_HAIRCOLOR));
        }

        static int Pick(int[] from) => from[System.Random.Shared.Next(from.Length)];
    }

    private int ServerValue(int slot)
    {
        int row = slot switch { MCID_FACE => m_createValue[MCID_SEX], MCID_DRESSUP_SET_ID => m_createValue[MCID_CLASS], _ => 0 };
        return CREATE_DATA_TBL[slot][row][m_createValue[slot]];
    }

    private void ShowFigure(string motion) => m_charaMakeControl!.Node.Get<FigureStage>()!.Show(mode == Mode.Preset ? null : new()
    {
        m_sex = ServerValue(MCID_SEX),
        m_classId = getClassId(),
        m_face = ServerValue(MCID_FACE),
        m_hairType = ServerValue(MCID_HAIRTYPE),
        m_hairColor = ServerValue(MCID_HAIRCOLOR),
        m_equip = IsDressed ? StartClothes(getClassId()) : null,
    }, motion);

    /// <summary>What the server gives to a new character.</summary>
    private static EquipOne[] StartClothes(int job)
    {
        bool casts = job is GameDataSet.CLASS_WIZARD or GameDataSet.CLASS_CLERIC;
        return [new(ChestSlot, Chest, 0, 0, job + 2, Armour, 0, ""), new(LegsSlot, Legs, 0, 0, job + 2, Armour, 0, ""), new(1, 0, casts ? Staff : Sword, 0, 1, casts ? StaffType : 0, 0, "")];
    }
}
