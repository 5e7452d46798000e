/*
 * Switches between the steps and fills their pages. setMode first settles the clothes and the
 * model, reports the step and lets Prepare choose camera and page; only then does it store the
 * mode and call Fill for the step's lists, cursors and texts. Fill reads the stored choices, so
 * returning to a step shows what was chosen before.
 */
using static yxMobile.CharaMakeControl;

namespace yxMobile;

/// <summary>What each step shows.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>The message with the name of the first class; the others follow in the menu's order.</summary>
    private const int FirstClassName = 1764;

    /// <summary>
    /// The class value is the offset: 2 gives message 1766.
    /// </summary>
    private string ClassName => Util.getGameMessage(FirstClassName + ValueOf(MCID_CLASS));

    private void setMode(Mode next)
    {
        if (!charaMakeControl.Live())
        {
            return;
        }
        bool woreClothes = m_isEquipModel;
        // Relies on the order of the enum: Class and the modes after it wear clothes, those before
        // it do not. It must be set before the renewal below, which reads it to pick the clothes.
        m_isEquipModel = next >= Mode.Class;
        if (next is Mode.Sex or Mode.Result || woreClothes != m_isEquipModel)
        {
            renewCharaViewModel(updateModel: false);
        }
        if (next != Mode.StartWait || mode != Mode.StartWait)
        {
            // The action numbers have to run in the order of the enum: Class, its sixth member,
            // goes out as the preset's number plus 5. GameStartAnim is reported as StartWait, and
            // a repeated StartWait is not reported again.
            Tell(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_MODE_PRESET + (int)(next == Mode.GameStartAnim ? Mode.StartWait : next));
        }
        DispMode shown = Prepare(next);
        View.IsReadyMade = m_bSelectedPreset;
        View.setDispMode(shown, animFlag: true);
        View.dispRandomButton = next == Mode.Sex || (next == Mode.Result && m_bSelectedPreset);
        mode = next;
        Fill(next);
    }

    /// <summary>Sets the preview and the wait message for a step.</summary>
    private DispMode Prepare(Mode step)
    {
        View.setWaitMessage(step switch { Mode.Regist => Texts.MES_INDEX_SP_30103, Mode.StartWait => Texts.MES_INDEX_SP_30134, _ => null });
        switch (step)
        {
            case Mode.Preset:
                View.enableViewModel(false);
                return DispMode.Top;
            case Mode.Sex:
                View.enableViewModel(true);
                View.changeCharaViewNormal(resetFlag: false);
                return DispMode.Sex;
            case Mode.HairType or Mode.HairColor or Mode.Face:
                View.changeCharaViewZoom(resetFlag: true);
                return step == Mode.Face ? DispMode.Face : DispMode.Hair;
            // Class and Name leave the camera as it is; whoever comes from a zoomed step sets the
            // normal view.
            case Mode.Class:
                return DispMode.Class;
            case Mode.Name:
                return DispMode.Name;
            case Mode.Result:
                View.enableViewModel(true);
                View.changeCharaViewNormal(resetFlag: false);
                return DispMode.Result;
            case Mode.Regist:
                View.dispInfoMsg = false;
                return DispMode.Wait;
            case Mode.GameStartAnim:
                StartGameAnim();
                return DispMode.Wait;
            default:
                return DispMode.Wait;
        }
    }

    private void Fill(Mode step)
    {
        switch (step)
        {
            case Mode.Sex:
                View.setTopCursor(ValueOf(MCID_SEX));
                break;
            case Mode.Face:
                FillFaces();
                break;
            case Mode.HairType:
                FillHair();
                break;
            case Mode.Class:
                ShowClass();
                break;
            case Mode.Name:
                View.setClassName(ClassName, SPRITE_CLASS_MARK_TBL[ValueOf(MCID_CLASS)]);
                View.enableNextButton = inputName.Length > 0;
                break;
            case Mode.Result:
                View.setPlayerInfo(inputName, ClassName, SPRITE_CLASS_MARK_TBL[ValueOf(MCID_CLASS)]);
                break;
        }
    }

    private void ShowClass()
    {
        View.setJobInfo(Util.getGameMessage(FirstClassDescription + ValueOf(MCID_CLASS)));
        View.setJobCursor(ValueOf(MCID_CLASS));
    }

    private void FillFaces()
    {
        View.resetItem();
        for (int i = 0; i < FACE_MAX; i++)
        {
            // The list's mode travels with the item and comes back in OnClickItem, which picks the
            // slot by it. The picture's number is looked up by sex and face and written with two
            // digits, so 3 becomes 03.
            View.addItem((int)Mode.Face, i, "", $"CharaMakeFace{SexLetter}{SPRITE_FACE_TBL[ValueOf(MCID_SEX)][i]:00}");
        }
        View.reposition();
        View.setMakeCursor(ValueOf(MCID_FACE));
    }

    private void FillHair()
    {
        View.resetItemHair();
        for (int i = 0; i < HAIR_MAX; i++)
        {
            View.addItemHairType((int)Mode.HairType, i, "", $"CharaMakeHair{SexLetter}{i:00}");
        }
        for (int i = 0; i < HAIR_COLOR_MAX; i++)
        {
            // The colours share one sprite and differ by tint, so the list of tones needs at least
            // HAIR_COLOR_MAX entries.
            View.addItemHairColor((int)Mode.HairColor, i, "", HairColourSprite, Tones.People.Hair[i]);
        }
        View.repositionHair();
        View.setHairColorCursor(ValueOf(MCID_HAIRCOLOR));
        View.setHairTypeCursor(ValueOf(MCID_HAIRTYPE));
    }
}
