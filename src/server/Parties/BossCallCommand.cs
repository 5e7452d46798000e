using static Wire.ProtocolIds;

namespace Server;

/// <summary>The nearest made-up player calls the character for help against the strongest enemy here. The second time the call is taken back.</summary>
public sealed class BossCallCommand : IChatCommand
{
    public string Usage => "!bosscall";

    public Words Help => new("近くの冒険者が強敵との戦いによぶ（もう一度で取り消し）", "a player nearby calls you to a boss fight; again takes it back",
        "附近的玩家請你協助對抗強敵（再次輸入可取消）");

    public bool Run(Character me, string argument)
    {
        Membership own = me.State<Membership>();
        if (own.InvitedBy is not null)
        {
            own.InvitedBy = null;
            me.Player!.Send(SV_BOSS_REQ_COOP_RELEASE_NOTIFY, static to => to.Number("unused", 0).Number("unused", 0).Text16("unused", "").Text8("unused", ""));
        }
        else if (Party.Of(me) is null && SmallTalk.Around(me).FirstOrDefault(static one => Party.Of(one) is null) is { } caller
            && me.Zone.All.OfType<Monster>().MaxBy(static beast => beast.MostHp) is { } boss)
        {
            own.InvitedBy = caller;
            me.Player!.Send(SV_BOSS_REQ_COOP_NOTIFY, to => to
                .Number("caller", caller.Id)
                .Text16("name", caller.Name)
                .Number("unused", 0)
                .Text8("boss", boss.Name));
        }
        return argument.Length == 0;
    }
}
