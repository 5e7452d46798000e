using static Wire.ProtocolIds;

namespace Server;

/// <summary>Who beats a beast learns from it, and so do the members of the party who are there.</summary>
public sealed class Experience : IFeature
{
    private const int GotExp = 1;

    public void Killed(Being by, Being victim)
    {
        if (by is not Character winner || victim is not Monster beast)
        {
            return;
        }
        foreach (Character one in Party.PlayersWith(winner))
        {
            one.Player!.Send(SV_COMMON_EFFECTS_NOTIFY2, to => to
                .Number("effect", GotExp)
                .Number("amount", beast.Kind.Exp)
                .Number("shown", 1));
            one.Learn(beast.Kind.Exp);
        }
    }
}
