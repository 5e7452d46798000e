namespace Server;

/// <summary>Shows an ad at each arrival in a zone, or no longer.</summary>
public sealed class AdsCommand : IChatCommand
{
    private static readonly Words s_on = new("つぎのエリアで広告が出ます。", "The next zone shows an ad.", "下一個區域會顯示廣告。"),
        s_off = new("広告はもう出ません。", "No more ads.", "不再顯示廣告。");

    public string Usage => "!ads";

    public Words Help => new("エリアに入るたびに広告を見る（もう一度でやめる）", "shows an ad at each arrival in a zone, or no longer", "每次進入區域時顯示廣告（再輸入一次則停止）");

    public bool Run(Character me, string argument)
    {
        MapAds ads = me.State<MapAds>();
        ads.AreWanted = !ads.AreWanted;
        me.Player!.Inform(ads.AreWanted ? s_on : s_off);
        return true;
    }
}
