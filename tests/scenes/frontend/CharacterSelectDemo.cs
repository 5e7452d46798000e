/*
 * Shows the character selection without a server: a roster written by hand fills the slots, and
 * the first traveller's model stands in the preview. The second step presses Down to move the
 * choice by key. Shared objects and models must be there before the screen uses them.
 */
using util;
using orv3DEngine;
using Scenes.World;
using yxMobile;
using static yxMobile.CharacterListManager;

namespace Scenes.Frontend;

/// <summary>Two travellers on the screen on which players choose, in each language.</summary>
public sealed class CharacterSelectDemo : Demo
{
    /// <summary>
    /// One more than there are travellers, so that an empty slot is seen, too.
    /// </summary>
    private const int Slots = 3;

    private static readonly CharaSelOne[] s_travellers =
    [
        new()
        {
            // The time played is in seconds: 143000 are 39 hours, 43 minutes and 20 seconds.
            m_characterId = 1, m_name = "リネア", m_level = 24, m_sex = 1, m_classId = 0, m_face = 6, m_hairType = 10, m_hairColor = 1,
            m_zoneName = "灯火の港", m_playSec = 143000,
            m_equip = [new(4, 8, 0, 0, 2, 101, 0, ""), new(5, 9, 0, 0, 2, 101, 0, ""), new(1, 0, 2000, 0, 1, 0, 0, ""), new(2, 1, 2004, 0, 1, 0, 0, "")],
        },
        new()
        {
            m_characterId = 2, m_name = "Beryl", m_level = 11, m_sex = 1, m_classId = 1, m_face = 7, m_hairType = 2, m_hairColor = 2,
            m_zoneName = "こもれび街道", m_playSec = 21000,
            m_equip = [new(4, 8, 0, 0, 3, 101, 0, ""), new(5, 9, 0, 0, 3, 101, 0, ""), new(1, 0, 2001, 0, 1, 3, 0, ""), new(3, 4, 2100, 0, 3, 101, 0, "")],
        },
    ];

    public override void Build()
    {
        SharedState.MakeObjects();
        Step("open", () =>
        {
            CharacterSelectControl screen = Sample.Show(CharacterSelectControl.Path).Get<CharacterSelectControl>()!;
            Troupe troupe = Troupe.Open();
            // The numbers from 2000 on are those that the travellers' equipment names above; a new
            // piece there needs its model here.
            ModelShelf.Stock(ORVPlayerCharacter.MODEL_WOMAN, 900, 902, 910, 2000, 2001, 2004, 2100);
            GameDataSet.m_GameServerName = "アスター Aster";
            Shared.Game.setMyCharacterSlotMax(Slots);
            screen.SetServerButtonInfo(true, scale: 1);
            screen.SetRoster(s_travellers, Slots);
            for (int i = 0; i < Slots; i++)
            {
                // For i = 2 there is no traveller, so the slot gets no name and -1 for class and
                // level.
                CharaSelOne? one = s_travellers.ElementAtOrDefault(i);
                screen.SetCharacterSlot(i, one?.m_name, one?.m_classId ?? -1, one?.m_level ?? -1, selected: i == 0);
            }
            screen.SetStartButtonLabel(Util.getGameMessageFromLabel("MAKE_START"));
            troupe.Members.Add(PreviewModels.Of(s_travellers[0]));
            screen.AttachModel(troupe.Members[0]);
        }, 2);
        Step("by keys", static () => RawInput.InjectPress(KeyCode.Down));
    }
}
