namespace Server;

/// <summary>Forges all that the character wears as far as it can be, which releases potentials.</summary>
public sealed class MasterCommand : IChatCommand
{
    public string Usage => "!master";

    public Words Help => new("着ている装備を最大まできたえる", "forges all that you wear to the highest level", "將穿戴中的裝備鍛造到最高級");

    public bool Run(Character me, string argument)
    {
        foreach (Item item in me.Bag.OnBody.ToArray())
        {
            if (ForgeRule.Of(item.Kind) is { } rule)
            {
                Forging forging = item.State<Forging>();
                forging.Breaks = rule.Chances.Length;
                forging.Learn(rule, rule.ExpFor(rule.MostLevel) - forging.Exp, me.Zone.Random);
                me.TellForged(item);
            }
        }
        return true;
    }
}
