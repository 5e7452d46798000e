namespace yxMobile;

/// <summary>A chest with one prize. It may turn into a better kind before it opens.</summary>
public sealed class Gacha2ChestController : Behaviour
{
    private const int Kinds = 3;

    // What a kind shows while it waits, opens, and has just turned into it
    private const int Idle = 0, Opening = 1, Upgrade = 2;

    private readonly Node[] _kinds = new Node[Kinds];
    private readonly ClipPlayer[] m_chestAnim = new ClipPlayer[Kinds];
    private readonly Node[][] m_effectList = new Node[Kinds][];
    private Action? m_openCallback, m_upgradeCallback;

    public enum ChestType
    {
        Normal, Rare, SuperRare
    }

    public ChestType CurrentChestType { get; private set; }

    public bool IsOpened { get; private set; }

    public static ChestType GetChestTypeFromRareId(Gacha2RareId rare) => (ChestType)Math.Clamp((int)rare, 0, Kinds - 1);

    public void SetParam(ChestType type)
    {
        for (int i = 0; i < Kinds; i++)
        {
            _kinds[i] = BuiltIn.Load<Node>($"{Gacha2AnimeController.Folder}chest{i}")!.Copy(Node);
            m_chestAnim[i] = _kinds[i].GetBelow<ClipPlayer>(true)!;
            m_chestAnim[i].Node.Add(new Gacha2ChestAnimEventHandler { m_owner = this });
            m_effectList[i] = [_kinds[i].Child("idle")!, _kinds[i].Child("opening")!, _kinds[i].Child("upgrade")!];
        }

        CurrentChestType = type;
    }

    public void UpdateChest()
    {
        for (int i = 0; i < Kinds; i++)
        {
            _kinds[i].Active = i == (int)CurrentChestType;
        }

        m_chestAnim[(int)CurrentChestType].Play("stand");
        Show(Idle);
    }

    public void Open(Action callback)
    {
        m_openCallback = callback;
        Play("open");
        Show(Opening);
    }

    /// <param name="immediate">Without the motion; the chest then counts as opened.</param>
    public void UpgradeTo(ChestType type, Action? callback, bool immediate)
    {
        (m_upgradeCallback, CurrentChestType) = (callback, type);
        UpdateChest();
        Show(Upgrade);
        if (immediate)
        {
            IsOpened = true;
        }
        else
        {
            Play("upgrade");
        }
    }

    public void HideChest() => Array.ForEach(_kinds, static kind => kind.Active = false);

    /// <summary>It counts as opened from here on: the next chest may begin before this one has vanished.</summary>
    public void AnimEvent_OpenAndPopupItem()
    {
        IsOpened = true;
        m_openCallback?.Invoke();
    }

    public void AnimEvent_Upgrade() => m_upgradeCallback?.Invoke();

    public void AnimEvent_OpenEnd() => HideChest();

    private void Play(string clip)
    {
        m_chestAnim[(int)CurrentChestType].Rewind(clip);
        m_chestAnim[(int)CurrentChestType].Play(clip);
    }

    private void Show(int effect)
    {
        Node[] effects = m_effectList[(int)CurrentChestType];
        for (int i = 0; i < effects.Length; i++)
        {
            effects[i].Active = i == effect;
        }
    }
}
