namespace Server;

/// <summary>Something that the client explains once, in a dialog.</summary>
/// <param name="Acknowledgement">What the client sends when the player has read it.</param>
/// <param name="Text">Null for the client's own words.</param>
public sealed record FirstNotice(int Event, int Acknowledgement, Words? Text = null) : IEntry<FirstNotice, int>
{
    public static readonly FirstNotice Fighting = new(0x5001, 100010, new(
        "どこかで、灯があくびをしています。矢印をたどって、灯り番のエルムに会いましょう。"
            + "@p戦うときは、モンスターを押してえらび、もう一度で近づき、さらに押すと攻撃します。近ければEnterか決定ボタンでも戦えます。まずは、ねむそうなふくふく鳥から。@pこまったときは、右上のメニューの「ヘルプ」を見てください。",
        "Somewhere near, a lamp is yawning. Follow the arrow to Elm, who looks after it."
            + "@pTo fight, click or tap a monster to choose it, again to walk up to it, and once more to attack. When one is near, Enter or the confirm button will do. Start with a puffle, it's half asleep."
            + "@pThe button at the top right opens the menu. Its Help tells all the controls.",
        "附近有盞燈在打哈欠。跟著箭頭，去見見守燈人艾姆吧。@p戰鬥時，點擊怪物選擇目標，再點一次走近，接著再點即可攻擊。怪物在附近時，也可以按確定鍵戰鬥。先從半睡半醒的胖胖鳥開始吧。@p遇到困難時，請查看右上角選單的「說明」。"));

    public static readonly FirstNotice Loot = new(0x2001, 100009);

    public static IReadOnlyList<FirstNotice> All { get; } = [Fighting, Loot];

    int IEntry<FirstNotice, int>.Id => Event;
}
