/*
 * Turns the character list into the entries of the slot bars and keeps cursor, bars and model view
 * in step. ShowMenu rebuilds the entries with MakeMenu and then puts the cursor back through
 * TapCharacterSlotBar, which redraws the bars and calls ShowSelected for the place and the model.
 * SelectedIndex points into both m_menu and Characters, so the characters must come first in the
 * menu and in the same order. PushMenu and PopMenu keep the cursor while something else is open,
 * and ForgetModels must run when a new list arrives.
 */
using static yxMobile.CharacterListManager;

namespace mainMode;

/// <summary>The entries of the slot bars, and the model of the chosen one.</summary>
public sealed partial class ModeCharaSel2
{
    // What an entry does.
    private const int EXEC_START = 1, EXEC_CREATE = 2, EXEC_ADD_SLOT = 3, EXEC_LOCKED = 4;

    private const int MostSlots = 5, NoParam = -1;

    /// <summary>Of the character's view, in units of the virtual screen.</summary>
    private const int ViewWidth = 400, ViewHeight = 512;

    private readonly List<MenuData> m_menu = [];
    private readonly Stack<MenuPushData> m_menuStack = [];
    private readonly CCharacterView m_view = new();

    /// <summary>By the character's id. They stay while the list does, so going back to one is instant.</summary>
    private readonly Dictionary<int, ORVPlayerCharacter> m_models = [];

    /// <summary>The place of the cursor. Behind the characters stand the free slots, then those for sale.</summary>
    public int SelectedIndex { get; private set; }

    private CharaSelOne[] Characters => m_charaSelData?.m_charaSelList ?? [];

    /// <summary>
    /// Null when the cursor stands on an entry behind the characters, or when there is no list.
    /// </summary>
    private CharaSelOne? Selected => Characters.ElementAtOrDefault(SelectedIndex);

    /// <param name="onTap">By the player.</param>
    public void TapCharacterSlotBar(int index, bool onTap)
    {
        // ShowMenu passes onTap false to redraw the present entry in any mode. The cast turns -1
        // into 4294967295, so one comparison refuses negative places, places past the end and an
        // empty menu.
        if ((onTap && (index == SelectedIndex || m_mode != CHRSEL_MODE.SELECT)) || (uint)index >= m_menu.Count || !m_screen.Live())
        {
            return;
        }
        SelectedIndex = index;
        for (int i = 0; i < m_menu.Count; i++)
        {
            CharaSelOne? one = Characters.ElementAtOrDefault(i);
            m_screen.SetCharacterSlot(i, one?.m_name, one?.m_classId ?? -1, one?.m_level ?? -1, selected: i == index);
        }
        m_screen.SetStartButtonLabel(m_menu[index].m_name);
        m_screen.ShowMiniKxPoint(m_menu[index].m_execId == EXEC_ADD_SLOT);
        m_screen.SetUIByMode(mapFlag: Selected is not null);
        ShowSelected(m_screen);
    }

    public void changeTextureFilterMode(TextureFilter filterMode)
    {
        foreach (ORVPlayerCharacter model in m_models.Values)
        {
            model.setTextureFilterMode(filterMode);
        }
        // The model of the creation window is not among m_models, so it has to be told separately.
        Game.m_charaMakeWindow.m_modelCharaCreate?.setTextureFilterMode(filterMode);
    }

    /// <summary>Another menu or window opens over the slots.</summary>
    private void PushMenu(CHRSEL_MODE next)
    {
        MenuData? entry = m_menu.ElementAtOrDefault(SelectedIndex);
        m_menuStack.Push(new((int)m_mode, SelectedIndex, entry?.m_execId ?? 0, entry?.m_param ?? NoParam));
        ChangeMode(next);
    }

    /// <summary>The cursor returns to its entry, also when that has moved.</summary>
    private void PopMenu()
    {
        // Nothing was pushed when the recommended server's button led here, as that opens no menu.
        if (!m_menuStack.TryPop(out MenuPushData? saved))
        {
            ChangeMode(CHRSEL_MODE.SELECT);
            return;
        }
        // A character is found again by its id: saved at place 2 and now at place 0, it gives 0.
        // Entries with NoParam look alike, so for them, and for a character that is gone, the old
        // place counts. ShowMenu later clamps a place past the end.
        int place = m_menu.FindIndex(entry => (entry.m_execId, entry.m_param) == (saved.m_selItem, saved.m_selParam));
        SelectedIndex = saved.m_selParam != NoParam && place >= 0 ? place : saved.m_menuPos;
        ChangeMode((CHRSEL_MODE)saved.m_menuId);
    }

    private void ShowMenu(CharacterSelectControl screen)
    {
        if (m_mode == CHRSEL_MODE.NO_LIST)
        {
            screen.SetReloadUI();
            screen.SetStartButtonLabel(Texts.SELECT_TO_TITLE);
            return;
        }
        MakeMenu();
        screen.SetRoster(Characters, m_menu.Count);
        // The inner Max keeps the upper bound at 0 for an empty menu, since Clamp throws when it
        // lies below the lower one. The call then does nothing.
        TapCharacterSlotBar(Math.Clamp(SelectedIndex, 0, Math.Max(m_menu.Count - 1, 0)), onTap: false);
        screen.startLoadBanner();
        screen.EnableEventBanner(m_charaSelData?.m_showEventBanner == true);
        screen.SetJoyConInfoNormal();
    }

    /// <summary>
    /// Two characters, m_slotMax 3, slot 4 for sale and m_addSlotNum 2 give two starts, one
    /// creation, one purchase and one locked entry: five, which is MostSlots.
    /// </summary>
    private void MakeMenu()
    {
        m_menu.Clear();
        m_menu.AddRange(Characters.Select(static one => new MenuData(Texts.MAKE_START, EXEC_START, one.m_characterId)));
        while (m_menu.Count < Math.Min(m_charaSelData?.m_slotMax ?? 0, MostSlots))
        {
            m_menu.Add(new(Texts.MAKE_TITLE, EXEC_CREATE, NoParam));
        }
        if (getAddSlotId() != -1)
        {
            m_menu.Add(new(Texts.SELECT_BUY, EXEC_ADD_SLOT, NoParam));
            // Counting begins at 1 because the purchase entry is the first of the slots for sale.
            // The list cannot be null here, as getAddSlotId gives -1 without one.
            for (int more = 1; more < m_charaSelData!.m_addSlotNum && m_menu.Count < MostSlots; more++)
            {
                m_menu.Add(new("", EXEC_LOCKED, NoParam));
            }
        }
    }

    private void ShowSelected(CharacterSelectControl screen)
    {
        screen.ShowPlace(Selected is not null);
        if (Selected is not { } one)
        {
            m_view.detachModel();
            screen.DetachModel();
            return;
        }
        bool inChallenge = Game.isChallengeMapMode() && one.m_zoneIdCM > 0; // who has never been there shows the usual place
        screen.SetPlaceLabel(inChallenge ? one.m_zoneNameCM : one.m_zoneName);
        screen.SetPlaceImage(inChallenge ? one.m_zoneIdCM : one.m_zoneId);
        if (!m_models.TryGetValue(one.m_characterId, out ORVPlayerCharacter? model))
        {
            m_models[one.m_characterId] = model = PreviewModels.Of(one);
        }
        m_view.attachModel(model);
        screen.AttachModel(model);
    }

    private void ProceedPreview(float seconds)
    {
        if (Selected is { } one && m_models.TryGetValue(one.m_characterId, out ORVPlayerCharacter? model))
        {
            CharaChangeMotion.TakeStance(model);
        }
        m_view.proceed(seconds);
    }

    /// <summary>
    /// View and screen let go of the model before it is destroyed. The cache is keyed by id alone,
    /// so a character that looks different in a new list would otherwise keep its old model.
    /// </summary>
    private void ForgetModels()
    {
        m_view.detachModel();
        if (m_screen.Live())
        {
            m_screen.DetachModel();
        }
        foreach (ORVPlayerCharacter model in m_models.Values)
        {
            model.destroy(fromCreate: false);
        }
        m_models.Clear();
    }
}
