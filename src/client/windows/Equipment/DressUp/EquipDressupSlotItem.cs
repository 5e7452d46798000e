namespace yxMobile;

/// <summary>One set of clothes in the list. Its name can be written in place.</summary>
public sealed class EquipDressupSlotItem : Behaviour
{
    /// <summary>Half-width characters; full-width ones count twice.</summary>
    public const int NumberOfCharacters = 20;

    private const int MarkSize = 24;

    /// <summary>A new name springs back to its size.</summary>
    private const float NewNameScale = 1.2f, NewNameTime = 0.3f;

    private readonly EquipTopControl m_equipTopControl;
    private readonly Sprite m_flash;
    private readonly Label m_nameLabel;
    private readonly TextInput m_inputfield;
    private readonly Button _pencil;
    private readonly int m_id;

    /// <summary>The name is being written.</summary>
    private bool m_isAction;

    private EquipDressupSlotItem(Flow row, int id, EquipTopControl top)
    {
        (m_id, m_equipTopControl) = (id, top);
        m_flash = row.Glyph("Worn", "glyph_check", Tone.Good, MarkSize);
        m_nameLabel = row.Text("Name").Grow();
        m_nameLabel.UseCodes = false;
        m_inputfield = row.TextField("NameField", Texts.EQUIP_SET_NAME_HINT, NumberOfCharacters);
        m_inputfield.OnSubmit.Add(OnSumbitName);
        m_inputfield.SetShown(false);
        _pencil = row.IconButton("Rename", "glyph_pencil", size: Sizes.SmallButton);
        _pencil.OnClick.Add(TapChangeNameButton);
    }

    public static EquipDressupSlotItem AddTo(Flow list, int id, EquipTopControl top)
    {
        Flow row = list.Row($"Set{id}", Sizes.Small).On(Ground.Well).Padded(Sizes.Wide, 0).High(Sizes.Button);
        row.Clickable().OnClick.Add(() => top.TapChangeDressupSlotButton(id));
        return row.Node.Add(new EquipDressupSlotItem(row, id, top));
    }

    /// <param name="flash">The chosen class wears it.</param>
    public void SetParam(string name, bool flash)
    {
        m_flash.SetShown(flash);
        m_nameLabel.Text = name;
    }

    /// <summary>Begins to write, or leaves the name as it was.</summary>
    public void TapChangeNameButton()
    {
        if (m_isAction)
        {
            EndEdit();
            return;
        }

        m_inputfield.Set(m_nameLabel.Text, notify: false);
        m_nameLabel.SetShown(false);
        m_inputfield.SetShown(true);
        m_inputfield.IsSelected = true;
        m_inputfield.MarkAll();
        m_isAction = true;
    }

    /// <summary>Submits the name. One that was too long is cut and shown again before it counts; an empty one changes nothing.</summary>
    public void OnSumbitName()
    {
        string written = m_inputfield.Value, name = Utilzq3d.cutTextForInputText(written, NumberOfCharacters);
        ControlSounds.Play(CSEManager.JoyConSE.Select);
        if (name.Length < written.Length)
        {
            m_inputfield.Set(name, notify: false);
            m_inputfield.IsSelected = true;
            return;
        }

        EndEdit();
        if (name.Length > 0)
        {
            m_nameLabel.Text = name;
            m_nameLabel.Node.LocalScale = new(NewNameScale);
            ScaleTween.Begin(m_nameLabel.Node, NewNameTime, Vector3.One);
            m_equipTopControl.ChangeNameDressupSlot(m_id, name);
        }
    }

    /// <summary>Who goes elsewhere while writing leaves the name as it was. A press on the pencil does so with its click.</summary>
    protected override void Frame()
    {
        if (m_isAction && !m_inputfield.IsSelected && EventCamera.Selected != _pencil.Node)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cancel);
            EndEdit();
        }
    }

    private void EndEdit()
    {
        m_isAction = false;
        m_inputfield.IsSelected = false;
        m_inputfield.SetShown(false);
        m_nameLabel.SetShown(true);
        ZQUIKeyNavigation.SetFocus(Node);
    }
}
