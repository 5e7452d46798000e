namespace Server;

/// <summary>The classes that a character has played, each with a level of its own.</summary>
public sealed class Jobs
{
    private const int FirstLevel = 1;

    private static readonly Words s_weaponWaits = new(
        "もちものがいっぱいです。はじめの武器は、灯りの港の郵便屋フィーがあずかっています。",
        "Your bag is full. Fee the Courier in Lantern Harbour is holding your first weapon.",
        "背包已滿。燈火港的郵差菲正替你保管第一把武器。");

    /// <summary>All but the present one.</summary>
    private readonly Dictionary<int, (int Level, int Exp)> _left = [];

    /// <returns>0 for a class that it has never had.</returns>
    public int LevelOf(Character me, int job) => job == me.Class ? me.Level : _left.GetValueOrDefault(job).Level;

    public IEnumerable<int> Played(Character me) => _left.Keys.Where(job => job != me.Class).Append(me.Class);

    public int HighestLevel(Character me) => Played(me).Max(one => LevelOf(me, one));

    public bool CanTakeUp(Character me, CharacterClass job) => job.Id == me.Class || HighestLevel(me) >= job.Level;

    /// <param name="at">The level and the experience to go on with; null for those that it had in the class.</param>
    public void Change(Character me, int job, (int Level, int Exp)? at = null)
    {
        _left[me.Class] = (me.Level, me.Exp);
        bool isNew = !_left.TryGetValue(job, out (int Level, int Exp) before);
        (int level, int exp) = _left[job] = at ?? (isNew ? (FirstLevel, 0) : before);
        bool weaponWaits = isNew && !Wearing.Dress(me, job);
        me.TakeUp(job, level, exp);
        if (weaponWaits)
        {
            me.Player?.Inform(s_weaponWaits); // last: the names of the new skills fill the chat
        }
    }
}
