/*
 * Drives the fight states that beings carry, from the events of the world. Step advances
 * cool-downs, casts and buffs for the beings of all zones, and then lets each character's hate
 * list report what changed. Entering a zone sends the client its skills, cool-downs and charge,
 * and leaving breaks off a cast.
 */
namespace Server;

/// <summary>Lets casts, cool-downs and buffs run, and tells each client what its character can do in a fight.</summary>
public sealed class Fighting : IFeature
{
    public void Created(Character character) => character.State<Palettes>().PlaceNewSkills(character);

    public void Entered(Character character)
    {
        character.State<Palettes>().PlaceNewSkills(character);
        // With the told list empty, the next Step sends the beasts of the new zone, if any are
        // after the character.
        character.State<HateList>().Forget();
        TellSkills(character);
        character.State<CoolDowns>().Tell(character);
        character.State<Charge>().Tell(character);
    }

    public void Leaving(Character character) => character.State<Casting>().Break(character);

    public void LevelChanged(Character character)
    {
        IEnumerable<Skill> learned = Skill.ByLevel(character.Class, character.Level); // not what it wears or has carried over
        // The new skills are placed here, before TellSkills below, so the palettes it sends
        // already hold them.
        foreach (Words name in character.State<Palettes>().PlaceNewSkills(character).Intersect(learned).Select(static skill => skill.Name))
        {
            character.Player?.Send(Wire.ProtocolIds.SV_ONE_LINE_LOG_NOTIFY, to => to
                .Text16("text", new($"「{name.Ja}」を覚えた！", $"You have learned {name.En}!", $"學會了「{name.Tw}」！"))
                .Number("colour", 0)
                .Number("unused", 0));
        }
        TellSkills(character);
    }

    public void Step(LocalWorld world, float seconds)
    {
        // Works on a copy, so the loop can go on when a cast or a buff changes who is in a zone.
        foreach (Being being in world.Zones.SelectMany(static zone => zone.All).ToArray())
        {
            being.State<CoolDowns>().Step(being, seconds);
            being.State<Casting>().Step(being, seconds);
            being.State<Buffs>().Step(being, seconds);
            if (being is Character me)
            {
                me.State<HateList>().TellChanges(me);
            }
        }
    }

    internal static void TellSkills(Character me)
    {
        SkillList.Send(me);
        me.State<Palettes>().Tell(me);
    }
}
