namespace yxMobile;

/// <summary>What there is to choose from, and what the server calls it.</summary>
public sealed partial class CCharaMakeWindow
{
    // Places in the list of choices.
    public const int MCID_SEX = 0, MCID_CLASS = 1, MCID_FACE = 2, MCID_HAIRTYPE = 3, MCID_HAIRCOLOR = 4, MCID_DRESSUP_SET_ID = 5, MCID_MAX = 6;

    public const int FACE_MAX = 22, HAIR_MAX = 20, HAIR_COLOR_MAX = 19;

    private const int MostDraws = 21;
    private const string HairColourSprite = "CharaMakeIconHair";

    /// <summary>The server's value for each place in a menu. Faces have a row for men and one for women, clothes one for each class.</summary>
    private static readonly int[][][] CREATE_DATA_TBL =
    [
        [[0, 1]],
        [[GameDataSet.CLASS_FIGHTER, GameDataSet.CLASS_CLERIC, GameDataSet.CLASS_THIEF, GameDataSet.CLASS_WIZARD]],
        [
            [11, 12, 17, 18, 21, 19, 0, 16, 7, 15, 23, 24, 14, 22, 26, 2, 13, 20, 3, 25, 1, 4],
            [11, 12, 17, 20, 3, 14, 13, 24, 19, 2, 18, 25, 0, 15, 26, 21, 7, 1, 16, 22, 4, 23],
        ],
        [[12, 13, 14, 0, 1, 2, 4, 5, 6, 7, 8, 9, 15, 16, 17, 18, 19, 20, 21, 22]],
        [[1, 2, 3, 4, 5, 6, 7, 8, 9, 12, 13, 14, 17, 18, 19, 20, 21, 22, 23]],
        [[1000, 1001], [2000, 2001], [3000, 3001], [4000, 4001]],
    ];

    /// <summary>The numbers in the names of the faces' sprites, for men and for women.</summary>
    private static readonly int[][] SPRITE_FACE_TBL =
    [
        [0, 1, 12, 13, 16, 14, 3, 11, 8, 10, 18, 19, 9, 17, 21, 5, 2, 15, 6, 20, 4, 7],
        [0, 1, 12, 15, 6, 9, 2, 19, 14, 5, 13, 20, 3, 10, 21, 16, 8, 4, 11, 17, 7, 18],
    ];

    // What suits everybody: the game chooses among these.
    private static readonly int[][] s_goodFaces = [[0, 1, 7, 2], [0, 1, 18, 2]];
    private static readonly int[] s_goodHair = [0, 1, 2, 3, 4, 5, 6, 7, 10, 11, 14, 15, 16, 17, 19];

    /// <summary>Places in the menus; null before the first choice.</summary>
    private int[]? m_createValue;

    public static IReadOnlyList<string> SPRITE_CLASS_MARK_TBL { get; } =
        ["CharaMakeMarkFighter", "CharaMakeMarkCleric", "CharaMakeMarkThief", "CharaMakeMarkWizard"];

    private char SexLetter => ValueOf(MCID_SEX) == 0 ? 'M' : 'F';

    /// <param name="slot">One of the MCID constants.</param>
    /// <returns>The place in that menu.</returns>
    public int ValueOf(int slot) => m_createValue?[slot] ?? 0;

    public int getClassId() => ServerValue(MCID_CLASS);

    /// <returns>The server's values, by the MCID constants.</returns>
    [Spare]
    public int[] getCreateData() => [.. Enumerable.Range(0, MCID_MAX).Select(ServerValue)];

    /// <param name="sex">The game chooses the looks; -1 for the first of everything.</param>
    public void setPlayerModel(int sex)
    {
        m_createValue = new int[MCID_MAX];
        if (sex < 0)
        {
            return;
        }
        m_createValue[MCID_SEX] = sex;
        m_createValue[MCID_FACE] = getRandomFace(sex);
        m_createValue[MCID_HAIRTYPE] = getRandomHair();
        m_createValue[MCID_HAIRCOLOR] = getRandomHairColor();
    }

    private int getRandomFace(int sex) => Draw(MCID_FACE, s_goodFaces[sex]);

    private int getRandomHair() => Draw(MCID_HAIRTYPE, s_goodHair);

    private int getRandomHairColor() => Draw(MCID_HAIRCOLOR, [.. Enumerable.Range(0, HAIR_COLOR_MAX)]);

    /// <summary>Avoids the present value.</summary>
    private int Draw(int slot, int[] candidates)
    {
        Random dice = new(JavaSystem.currentTimeMillisStatic() / 100);
        int drawn = ValueOf(slot);
        for (int i = 0; i < MostDraws && drawn == ValueOf(slot); i++)
        {
            drawn = candidates[dice.nextInt() % candidates.Length];
        }
        return drawn;
    }

    private int ServerValue(int slot)
    {
        int row = slot switch { MCID_FACE => ServerValue(MCID_SEX), MCID_DRESSUP_SET_ID => ValueOf(MCID_CLASS), _ => 0 };
        return CREATE_DATA_TBL[slot][row][ValueOf(slot)];
    }
}
