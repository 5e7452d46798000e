using yxMobile;
using static yxMobile.CharacterListManager;

namespace Scenes.Frontend;

/// <summary>Two travellers on the screen on which players choose, in each language.</summary>
public sealed class CharacterSelectDemo : Demo
{
    private static readonly CharaSelOne[] s_travellers =
    [
        new()
        {
            m_characterId = 1, m_name = "リネア", m_level = 24, m_sex = 1, m_classId = 0, m_face = 6, m_hairType = 10, m_hairColor = 1, m_zoneName = "灯火の港", m_playSec = 143000,
            m_equip = [new(4, 8, 0, 0, 2, 101, 0, ""), new(5, 9, 0, 0, 2, 101, 0, ""), new(1, 0, 2000, 0, 1, 0, 0, ""), new(2, 1, 2004, 0, 1, 0, 0, "")],
        },
        new()
        {
            m_characterId = 2, m_name = "Beryl", m_level = 11, m_sex = 1, m_classId = 1, m_face = 7, m_hairType = 2, m_hairColor = 2, m_zoneName = "こもれび街道", m_playSec = 21000,
            m_equip = [new(4, 8, 0, 0, 3, 101, 0, ""), new(5, 9, 0, 0, 3, 101, 0, ""), new(1, 0, 2001, 0, 1, 3, 0, ""), new(3, 4, 2100, 0, 3, 101, 0, "")],
        },
    ];

    public override void Build()
    {
        Step("open", () =>
        {
            CharacterSelectControl screen = Sample.Show(CharacterSelectControl.Path).Get<CharacterSelectControl>()!;
            ZQUITools.OpenPrefab(UiRoot.Current!.Node, Template.Find(LoadingBackground.SelectPath));
            screen.SetServerButtonInfo("アスター Aster", 0);
            screen.SetCharacters(s_travellers, 3, 0);
            screen.Node.Get<FigureStage>()!.Show(s_travellers[0]);
        }, 1.5);
        Step("by keys", static () => RawInput.InjectPress(KeyCode.Down));
    }
}
