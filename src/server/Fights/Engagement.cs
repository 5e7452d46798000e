using static Wire.ProtocolIds;

namespace Server;

/// <summary>Fights that the player has not begun by an attack: one that a skill opens, and one with a beast that strikes first.</summary>
[NotKept]
public sealed class Engagement
{
    /// <summary>Of a new target: the client also attacks it.</summary>
    internal const int AndAttack = 18;

    /// <summary>Units. A client ends a fight with an opponent farther away.</summary>
    private const int Farthest = 600;

    /// <summary>The player has walked away from these, so their blows begin no new fight.</summary>
    private Monster[] _left = [];

    /// <summary>A beast that is still too far away begins the fight itself when it has come, also when the player had left it before.</summary>
    public static void Begin(Character me, Monster beast)
    {
        me.State<Engagement>()._left = [];
        if (me.Distance(beast) <= Farthest)
        {
            (me.Target, me.Fights) = (beast, true);
            TellTarget(me, AndAttack, beast, companion: "");
        }
    }

    internal static void TellTarget(Character me, int reason, Being foe, Words companion) => me.Player!.Send(SV_CHANGE_TARGET_NOTIFY, to => to
        .Number("reason", reason)
        .Number("group", foe.Group)
        .Number("target", foe.Id)
        .Text16("companion", companion)
        .Text16("name", foe.Name));

    /// <summary>Whoever has no other living opponent strikes back.</summary>
    internal void TakeBlow(Character me, Monster beast)
    {
        bool isBusy = me.Fights && me.Target is { IsDead: false };
        if (!isBusy && !me.IsDead && !_left.Contains(beast))
        {
            Begin(me, beast);
        }
    }

    /// <summary>Call when the client tells of its fight, before that is stored.</summary>
    public void Follow(Character me, bool fights)
    {
        if (fights)
        {
            _left = [];
        }
        else if (me.Fights && me.Target is { IsDead: false })
        {
            _left = [.. me.Zone.All.OfType<Monster>().Where(beast => beast.Hate.Has(me))];
        }
    }
}
