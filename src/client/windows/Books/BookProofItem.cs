namespace yxMobile;

/// <summary>The icon of one proof on a page: bright once it is found.</summary>
public sealed class BookProofItem : Behaviour
{
    /// <summary>Numbers of the server; their place is that of the picture.</summary>
    private static readonly int[] m_spriteNameList =
    [
        1101, 2101, 3101, 4101, 5101, 6101, 7101, 8101, 9101, 10101, 11101, 12101, 22101, 14101, 15101, 16101, 17101, 18101, 34101, 19101,
    ];

    public required Sprite m_iconSprite { get; init; }

    public void SetIconSprite(int no, bool isClear)
    {
        int picture = Array.IndexOf(m_spriteNameList, no);
        if (picture < 0)
        {
            Log.Error($"Invalid Icon number:{no}");
            return;
        }
        m_iconSprite.SpriteName = $"Proof_{picture:000}{(isClear ? "" : "B")}";
    }
}
