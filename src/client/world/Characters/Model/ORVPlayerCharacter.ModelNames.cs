/*
 * Answers which file a model id stands for, which bone a slot hangs on and which leg textures hide
 * the skirt. The model table starts empty: makeItemModelHash fills in the built-in names, and
 * addItemModelHash calls it before entering its own. The lookups do not fill it, so
 * makeItemModelHash has to run before getModelData or getItemModelName can find a built-in name.
 * The tables are static, so an entry changes the answer for all characters at once.
 */
using System.Globalization;

namespace orv3DEngine;

/// <summary>Tables that all characters share: the names of models, the bones of slots, and which leg textures hide the skirt.</summary>
public sealed partial class ORVPlayerCharacter
{
    private const int EffectBase = 10000;

    /// <summary>By texture data id: bit 1 hides the skirt of men, bit 2 that of women.</summary>
    private static readonly Dictionary<int, int> m_hashInvalidSkirtList = new() { [3550] = 1 };
    private static readonly Dictionary<int, ModelData> m_hashItemModel = [];

    /// <summary>By slot.</summary>
    private static readonly AttachData[] m_hashAttachData =
    [
        new("item_Hand_0_R"),
        new("item_Hand_0_L"),
        new("forearm_R"),
        new("forearm_L"),
        new("head"),
        new("head"),
        new("root"),
        new("root"),
        new("tex_chest"),
        new("tex_leg"),
        new("head"),
    ];

    /// <summary>
    /// The position sets the model id, not the number in the name: "pc01_m_hair14_short_e" is at
    /// index 12 and so gets MODEL_HAIR_MAN_BASE + 12. Inserting or sorting would give existing ids
    /// other hair.
    /// </summary>
    private static readonly string[] s_hairOfMen =
    [
        "pc01_m_hair00_short_a", "pc01_m_hair01_middle_a", "pc01_m_hair02_long_a", "pc01_m_hair03_middle_b",
        "pc01_m_hair04_middle_c", "pc01_m_hair05_middle_d", "pc01_m_hair06_middle_e", "pc01_m_hair07_short_b",
        "pc01_m_hair08_short_c", "pc01_m_hair09_samurai_a", "pay_hair00003", "pay_hair00004",
        "pc01_m_hair14_short_e", "pc01_m_hair15_middle_g", "pc01_m_hair16_middle_h", "pc01_m_hair10_ponny_a",
        "pc01_m_hair11_dread_a", "pc01_m_hair12_middle_f", "pc01_m_hair13_short_d", "pc01_m_hair17_long_b",
        "pc01_m_hair18_middle_f", "pc01_m_hair19_middle_g", "pc01_m_hair20_middle_h",
    ];

    /// <summary>
    /// Needs as many names as the list of men, 23 now, because one loop over that list reads both.
    /// A shorter list would throw, and names beyond that length would not be entered.
    /// </summary>
    private static readonly string[] s_hairOfWomen =
    [
        "pc01_f_hair00_short_a", "pc01_f_hair01_middle_a", "pc01_f_hair02_long_a", "pc01_f_hair03_long_b",
        "pc01_f_hair04_short_b", "pc01_f_hair05_china_a", "pc01_f_hair06_middle_b", "pc01_f_hair07_long_c",
        "pc01_f_hair08_twin_a", "pc01_f_hair09_twin_b", "pay_hair00001", "pay_hair00002",
        "pc01_f_hair15_short_c", "pc01_f_hair16_short_d", "pc01_f_hair17_middle_d", "pc01_f_hair10_twin_c",
        "pc01_f_hair11_middle_c", "pc01_f_hair13_long_e", "pc01_f_hair14_twin_d", "pc01_f_hair18_long_f",
        "pc01_f_hair19_short_e", "pc01_f_hair20_middle_e", "pc01_f_hair21_twin_d",
    ];

    /// <summary>Enters the built-in names, unless they are there.</summary>
    public static bool makeItemModelHash()
    {
        // Any entry at all is taken to mean that the built-in names are present, so nothing may be
        // entered before them.
        if (m_hashItemModel.Count > 0)
        {
            return true;
        }
        for (int i = 0; i < s_hairOfMen.Length; i++)
        {
            Enter(MODEL_HAIR_MAN_BASE + i, s_hairOfMen[i], HEADFLAG_HIDE);
            Enter(MODEL_HAIR_WOMAN_BASE + i, s_hairOfWomen[i], HEADFLAG_HIDE);
        }
        Enter(MODEL_MAN, "pc01_m", HEADFLAG_SHOW);
        Enter(MODEL_WOMAN, "pc01_f", HEADFLAG_SHOW);
        Enter(MODEL_TARGET_CIRCLE, "sys_target_chr_ad", HEADFLAG_SHOW);
        Enter(MODEL_SHADOW, "shadow", HEADFLAG_SHOW);
        // Effects 0 to 95 and 301 to 330 get the ids 10000 to 10095 and 10301 to 10330; effect 5,
        // for one, becomes id 10005 with the name "eff_005".
        foreach (int effect in Enumerable.Range(0, 96).Concat(Enumerable.Range(301, 30)))
        {
            Enter(EffectBase + effect, string.Create(CultureInfo.InvariantCulture, $"eff_{effect:000}"), HEADFLAG_SHOW);
        }
        return true;
    }

    /// <summary>
    /// Null for an id that has not been entered.
    /// </summary>
    public static ModelData? getModelData(int id) => m_hashItemModel.GetValueOrDefault(id);

    /// <param name="headFlag">Not 0 when the model hides the hair.</param>
    public static bool addItemModelHash(int modelId, string modelName, int headFlag)
    {
        // Must come before Enter: with one entry in the table, makeItemModelHash would leave the
        // built-in names out. It also lets the new name win over a built-in one with the same id.
        makeItemModelHash();
        Enter(modelId, modelName, headFlag);
        return true;
    }

    /// <summary>Back to the built-in names.</summary>
    [Spare]
    public static void clearItemModelHash()
    {
        m_hashItemModel.Clear();
        makeItemModelHash();
    }

    /// <returns>Null for an id that names no file.</returns>
    public static string? getItemModelName(int nId, string? label, string? ugcResourceName) =>
        !string.IsNullOrEmpty(ugcResourceName) ? ugcResourceName
        : getModelData(nId)?.getName() ?? (nId is >= 1000 and <= 9999 ? string.Create(CultureInfo.InvariantCulture, $"m{nId}") : null);

    [Spare]
    public static AttachData? getAttachData(int attachId) => IsSlot(attachId) ? m_hashAttachData[attachId] : null;

    /// <returns>False for a state of 0 or less, which is not entered.</returns>
    public static bool addInvalidSkirtList(int texId, int state)
    {
        if (state > 0)
        {
            // Replaces the whole state and does not merge bits: state 2 for texture 3550 would end
            // its effect on men, and 3 is needed for both.
            m_hashInvalidSkirtList[texId] = state;
        }
        return state > 0;
    }

    /// <summary>
    /// 0, which hides no skirt, for a texture that is not listed.
    /// </summary>
    public static int getInvalidSkirtList(int texId) => m_hashInvalidSkirtList.GetValueOrDefault(texId);

    /// <summary>
    /// The indexer overwrites an existing id, where Add would throw.
    /// </summary>
    private static void Enter(int id, string name, int headFlag) => m_hashItemModel[id] = new(name, headFlag);
}
