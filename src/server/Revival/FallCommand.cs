namespace Server;

/// <summary>Lets the character fall, to try the ways of getting up.</summary>
public sealed class FallCommand : IChatCommand
{
    public string Usage => "!fall";

    public Words Help => new("その場で力つきる", "you fall on the spot", "當場倒下");

    public bool Run(Character me, string argument)
    {
        me.Hp = 0;
        StatusImage.Send(me);
        return true;
    }
}
