using static Wire.ProtocolIds;

namespace Server;

/// <summary>Who beats a beast learns from it.</summary>
public sealed class Experience : IFeature
{
    private const int GotExp = 1;

    public void Killed(Being by, Being victim)
    {
        if (by is Character winner && victim is Monster beast)
        {
            winner.Player!.Send(SV_COMMON_EFFECTS_NOTIFY2, to => to
                .Number("effect", GotExp)
                .Number("amount", beast.Kind.Exp)
                .Number("shown", 1));
            winner.Learn(beast.Kind.Exp);
        }
    }
}
