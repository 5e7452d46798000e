/*
 * Dresses and moves characters of the game's model layer before a plain background, and checks
 * hair, hats, falling and missing models. Build opens the studio and the troupe once; each Show
 * then dismisses the members, lets a method such as Slots or Beasts add new ones, and waits until
 * they are loaded. The steps and checks that follow act on whoever is in the troupe at that time,
 * so their order matters. Leave empties the shared pools.
 */
using orv3DEngine;
using static orv3DEngine.ORVPlayerCharacter;

namespace Scenes.World;

/// <summary>Every slot, every kind of weapon and every beast, through the game's own character model.</summary>
public sealed class WardrobeDemo : Demo
{
    private const int Hood = 2101, Unknown = 7777, UnknownHair = 77;

    /// <summary>By weapon type.</summary>
    private static readonly int[] s_weapons = [2000, 2011, 2012, 2001, 2014, 2015, 2016, 2017, 2018, 2019, 2020, 2021, 2022, 2023, 2024, 2003];

    private Troupe _troupe = null!;
    private Node _camera = null!;

    public override void Build()
    {
        _camera = Studio.Open(Colour.Hex("9AD466")).Node;
        _troupe = Troupe.Open();
        Show("close", distance: 105, CloseUp);
        Step("from the side", () => Turn(-70));
        Show("every slot", distance: 190, Slots);
        Step("from behind", () => Turn(160));
        Show("hats over every cut", distance: 250, Hats);
        // A figure without a "hair_top" node passes too; the later check demands that the node is
        // there and active, so together they show that the hat hid it.
        Check("no hair stands out of them", () => _troupe.Members.TrueForAll(static member => member.getEngineObject()!.FindBelow("hair_top") is not { Active: true }));
        Step("without hats", () => _troupe.Members.ForEach(static member => member.detachItem(ATTACH_ID_HEAD, destroy: false)), 0.5);
        Check("it stands again", () => _troupe.Members.TrueForAll(static member => member.getEngineObject()!.FindBelow("hair_top") is { Active: true }));
        // The sixteen weapons make two pages of eight.
        foreach (int[] weapons in s_weapons.Chunk(8))
        {
            Show("weapons", distance: 290, () => Arm(weapons));
            Step("on guard", () => _troupe.Members.ForEach(static member => member.setActionForm(isLongRangeAttack: false, isUnexpectedTwistAttack: false)));
        }
        Show("beasts of the dark", distance: 480, Beasts);
        Step("they strike", () => Act(MOTION_ATK1), 0.4);
        Step("they fall", () => Act(MOTION_DOWN), 2);
        // Nobody asks for MOTION_DEAD: the model layer has to go there by itself from MOTION_DOWN
        // within the two seconds.
        Check("and lie dead", () => _troupe.Members.TrueForAll(static member => member.getAction() == MOTION_DEAD));
        Step("they stand again", () => Act(MOTION_IDLE), 1);
        // The last member that Beasts adds is the person, so this looks at a human head.
        Check("upright", () => _troupe.Members[^1].getEngineObject()!.FindBelow("ch1:head")!.Position.Y > 25);
        Until("a body, a hair and a helmet are missing, and the people are drawn all the same", Missing, () =>
        {
            // Repeated at each check of the condition, since an answer that comes before the
            // client has asked may not count.
            Troupe.Refuse(Unknown); // the client asks when it comes to that part
            Troupe.Refuse(_troupe.Members[1].getHairModelId(UnknownHair));
            return _troupe.Members[1].isDrawn() && _troupe.Members[2].isDrawn();
        });
    }

    /// <summary>
    /// The models lie in pools that the whole process shares, so they would otherwise stay for the
    /// next demo.
    /// </summary>
    public override void Leave() => ModelShelf.Clear();

    /// <summary>
    /// The maker must add at least one member, because an empty troupe counts as ready at once. The
    /// camera rises with its distance: 105 gives a height of 29.55, 480 gives 70.8.
    /// </summary>
    private void Show(string name, float distance, Action make)
    {
        Until(name + " load", () =>
        {
            _troupe.Dismiss();
            _camera.Position = new(0, 18 + distance * 0.11f, distance);
            make();
        }, () => _troupe.IsReady);
        Step(name, static () => { }, 1);
    }

    private void Turn(int degrees) => _troupe.Members.ForEach(member => member.setRotate(degrees));

    private void Act(int action) => _troupe.Members.ForEach(member => member.changeAction(action, repeat: false, force: true));

    /// <summary>
    /// Person hands out a weapon and, by seed, a shield or a hat; they are taken off again so that
    /// the caller alone decides what is worn. Chest and legs are then set with model 0 and the
    /// clothes number as texture. An even seed gives the body MODEL_MAN, an odd one the next.
    /// </summary>
    private ORVPlayerCharacter Plain(int seed, float x, int clothes)
    {
        ORVPlayerCharacter person = _troupe.Person(seed, new(x, 0, 0), 14);
        person.detachEquipAll();
        person.setAttachItem(ATTACH_ID_CHEST, 0, HEADFLAG_SHOW, clothes, weaponType: -1, equipType: 0, "scene", null);
        person.setAttachItem(ATTACH_ID_LEG, 0, HEADFLAG_SHOW, clothes, weaponType: -1, equipType: 0, "scene", null);
        return person;
    }

    private void CloseUp()
    {
        ORVPlayerCharacter hero = Plain(5, 22, clothes: 2);
        hero.setFace(1);
        hero.setHair(1, 2);
        Troupe.Give(hero, ATTACH_ID_HND_R, Troupe.Sword);
        Troupe.Give(hero, ATTACH_ID_HND_L, 2004);
        ModelShelf.Stock(hero.getHairModelId(1));
        ORVPlayerCharacter witch = Plain(7, -22, clothes: 3);
        witch.setFace(6);
        Troupe.Give(witch, ATTACH_ID_HND_R, Troupe.Staff);
        Troupe.Give(witch, ATTACH_ID_HEAD, Troupe.FirstHat, 3);
    }

    private void Slots()
    {
        (int Slot, int Model)[][] outfits =
        [
            [(ATTACH_ID_HND_R, Troupe.Sword), (ATTACH_ID_ARM_L, Troupe.Shield), (ATTACH_ID_SHOULDER, 2300)],
            [(ATTACH_ID_HND_R, 2026), (ATTACH_ID_HND_L, 2003), (ATTACH_ID_BACK, 2201), (ATTACH_ID_HEAD, 2103)],
            [(ATTACH_ID_ARM_R, 2005), (ATTACH_ID_BACK, 2200), (ATTACH_ID_HEAD, 2104)],
            [(ATTACH_ID_HND_R, 2011), (ATTACH_ID_HND_L, 2011), (ATTACH_ID_SHOULDER, 2301)],
        ];
        // Four people stand at x = 63, 21, -21 and -63, in clothes 5, 7, 9 and 11.
        for (int i = 0; i < outfits.Length; i++)
        {
            ORVPlayerCharacter person = Plain(i + 10, (1.5f - i) * 42, clothes: 5 + i * 2);
            Array.ForEach(outfits[i], item => Troupe.Give(person, item.Slot, item.Model));
        }
        ModelShelf.Stock(Hood);
        // Give passes HEADFLAG_SHOW, so the hood, which needs HEADFLAG_HIDE, is attached directly
        // and has to be stocked first. Texture 11 matches the clothes of this last person.
        _troupe.Members[^1].setAttachItem(ATTACH_ID_HEAD, Hood, HEADFLAG_HIDE, 11, weaponType: -1, equipType: 0, "scene", null);
        _troupe.Members[^1].setAttachItem(ATTACH_ID_FACE, 0, HEADFLAG_SHOW, 12, weaponType: -1, equipType: 0, "scene", null);
    }

    private void Hats()
    {
        const int pointed = 2100, cap = 2103;
        (int Body, int Hair)[] cuts = [(0, 9), (0, 12), (0, 5), (0, 6), (1, 5), (1, 8), (1, 0), (1, 15)];
        // Bodies 0 and 1 become seeds 10 and 11, whose parity picks the body. Pointed hats and
        // caps take turns, so neighbouring cuts meet different hats.
        foreach ((int i, (int body, int hair)) in cuts.Index())
        {
            ORVPlayerCharacter person = Plain(10 + body, (3.5f - i) * 32, clothes: 2 + i);
            ModelShelf.Stock(person.getHairModelId(hair));
            person.setHair(hair, 1 + i * 2);
            Troupe.Give(person, ATTACH_ID_HEAD, i % 2 == 0 ? pointed : cap, 3 + i);
        }
    }

    private void Arm(int[] weapons)
    {
        for (int i = 0; i < weapons.Length; i++)
        {
            // The weapon's number is also the seed, so even and odd weapons get different bodies.
            // Model 2003 is the one held in the left hand.
            Troupe.Give(Plain(weapons[i], (3.4f - i) * 35, clothes: 2 + i), weapons[i] == 2003 ? ATTACH_ID_HND_L : ATTACH_ID_HND_R, weapons[i]);
        }
    }

    private void Beasts()
    {
        ModelShelf.Stock(1004, 1005, 1006);
        _troupe.Add(1004, new(150, 0, 60), 35);
        _troupe.Add(1005, new(85, 0, 80), 20);
        _troupe.Add(1006, new(-50, 0, -20), -30);
        _troupe.Person(2, new(-160, 0, 90), -60);
    }

    /// <summary>
    /// The order of adding matters: the check reads member 1, who lacks the hair, and member 2, who
    /// lacks the helmet. Member 0 has no body to draw and is left out of it.
    /// </summary>
    private void Missing()
    {
        _troupe.Dismiss();
        _camera.Position = new(0, 40, 190);
        _troupe.Add(Unknown, new(50, 0, 0), 40);
        _troupe.Person(1, Vector3.Zero).setHair(UnknownHair, 1);
        _troupe.Person(2, new(-45, 0, 0)).setAttachItem(ATTACH_ID_HEAD, Unknown, HEADFLAG_HIDE, 1, weaponType: -1, equipType: 0, "scene", null);
    }
}
