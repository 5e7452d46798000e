/*
 * Turns an emotion id into a picture over the character by way of m_emotionSpriteData, whose entry
 * says whether it is a stamp or a word. Stamps share one sprite, which is renamed, shown and
 * hidden. A word gets a node of its own, named after its sprite, and that node's existence is the
 * only record that the word is shown.
 */
namespace gameMainParts;

/// <summary>Faces and words that pop up over a character. There is one stamp at a time, but any number of words.</summary>
public sealed partial class CharacterNameBB
{
    /// <summary>
    /// These are positions in m_emotionSpriteData and must move with it: stamps fill 4 to 25 and
    /// the first charges 26 to 28, so "eff_skillrankup" stands at 29.
    /// </summary>
    private const int LevelUp = 1, SkillRankUp = 29, StatusUp = 30;
    private const int StampSize = 52, EmotionDepth = 20;

    /// <summary>Words are drawn larger than their pictures, before the scale of their entry.</summary>
    private const int WordSize = 3;

    /// <summary>By emotion id.</summary>
    private static readonly EmotionSpriteData?[] m_emotionSpriteData =
    [
        null, Word("eff_lvup"), null, null,
        .. ((int[])[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 15, 14, 16, 17, 18, 15, 19, 20, 8])
            .Select(static picture => new EmotionSpriteData($"EMOTION00_1_{picture:D3}", m_scale: 1, m_stamp: true)),
        .. Charges(), Word("eff_skillrankup"), Word("eff_statusup"), .. Charges(), .. Charges(),
    ];

    private Node? _emotions;
    private Sprite? m_emotionBalloon;

    private Node Emotions => _emotions ??= _top.Add("Emotions");

    public void SetEnableEmotionBalloon(bool enable) => m_emotionBalloon?.Node.Active = enable;

    /// <param name="emotionId">Below 1 hides the stamp.</param>
    public void SetEmotionBalloon(int emotionId)
    {
        if (emotionId < 1)
        {
            SetEnableEmotionBalloon(false);
        }
        else if (EmotionOf(emotionId) is { m_stamp: true } stamp)
        {
            m_emotionBalloon ??= NewEmotion("Stamp", stamp);
            m_emotionBalloon.SpriteName = stamp.m_spriteName;
            m_emotionBalloon.SetSize(StampSize, StampSize);
            SetEnableEmotionBalloon(true);
        }
        else if (EmotionOf(emotionId) is { } word && ShownWord(emotionId) is null)
        {
            Sprite sprite = NewEmotion(word.m_spriteName, word);
            sprite.SizeToPicture();
            // With the entry's scale of 0.5, a word ends up at 1.5 times its picture's size.
            sprite.SetSize(sprite.Width * WordSize, sprite.Height * WordSize);
        }
    }

    public void ClearEmotionBalloon(int emotionId)
    {
        if (EmotionOf(emotionId) is { m_stamp: false })
        {
            Scene.DestroyNow(ShownWord(emotionId));
        }
        else if (emotionId < m_emotionSpriteData.Length)
        {
            // Any stamp's id hides the stamp, whichever one is showing. So do ids without an
            // entry, such as 0 or 2, but not those past the table's end.
            SetEnableEmotionBalloon(false);
        }
    }

    public void SetEmotionBalloonOffsetY(int emotionId, float ofsY) =>
        (EmotionOf(emotionId) is { m_stamp: false } ? ShownWord(emotionId) : m_emotionBalloon?.Node)?.LocalPosition = new(0, ofsY, 0);

    public bool isShowLevelUpEffectBalloon() => (ShownWord(LevelUp) ?? ShownWord(SkillRankUp) ?? ShownWord(StatusUp)) is not null;

    private static EmotionSpriteData Word(string spriteName) => new(spriteName, m_scale: 0.5f, m_stamp: false);

    private static EmotionSpriteData[] Charges() => [Word("ce_lv_2"), Word("ce_lv_3"), Word("ce_max")];

    /// <summary>
    /// Gives null for ids outside the table as well as for its empty places.
    /// </summary>
    private static EmotionSpriteData? EmotionOf(int emotionId) => m_emotionSpriteData.ElementAtOrDefault(emotionId);

    /// <summary>
    /// Once _emotions exists, the id must have an entry, so callers check EmotionOf first. The
    /// three sets of charges share sprite names: while 26 is shown, 31 and 34 count as shown too.
    /// </summary>
    private Node? ShownWord(int emotionId) => _emotions?.Child(m_emotionSpriteData[emotionId]!.m_spriteName);

    private Sprite NewEmotion(string name, EmotionSpriteData data)
    {
        Sprite sprite = Emotions.Add(name).Sprite(data.m_spriteName, EmotionDepth);
        sprite.Pivot = data.m_stamp ? Pivot.Bottom : Pivot.Top; // a word is lifted by more than its height
        sprite.Node.LocalScale = new(data.m_scale);
        return sprite;
    }

    private sealed record EmotionSpriteData(string m_spriteName, float m_scale, bool m_stamp);
}
