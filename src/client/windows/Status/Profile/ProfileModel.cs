/*
 * Draws a dressed character into a picture that the player can turn. Create puts the renderer, the
 * turning control and this behaviour on the picture's node. setViewModel builds the body and its
 * equipment and attaches it to Render, and Frame then moves it on in every frame.
 */
namespace yxMobile;

/// <summary>The character on the profile page, with what it wears. The player can turn it.</summary>
public sealed class ProfileModel : Behaviour
{
    private const int Width = 220, Height = 320, LoadMilliseconds = 100;

    private ORVPlayerCharacter? _model;

    public required CharaViewRender Render { get; init; }

    private static GameDataSet Game => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);

    /// <param name="owner">The stick turns the model while this view has the focus.</param>
    public static ProfileModel Create(Flow parent, BaseFrameBehaviour owner)
    {
        Picture picture = parent.Row("Stage").On(Ground.Well).Padded(0, 0).Picture("Model", null, Width, Height);
        CharaViewRender render = picture.Node.Add("Render").Add<CharaViewRender>();
        picture.Node.Add(new CharaViewControl { m_charaViewRender = render, m_enableAnalogStick = true, m_focusCheck = owner });
        return picture.Node.Add(new ProfileModel { Render = render });
    }

    public void setViewModel(PlayerDataSet status, bool isOwn)
    {
        GameDataSet game = Game;
        // The existing model is handed back to Rebuild, and _model takes whatever it returns.
        // Shape and the equipment come after it, as they work on the rebuilt body.
        _model = PreviewModels.Rebuild(_model ?? new(), PreviewModels.BodyOf(status.GetSexIndex()), status.GetSkinBaseColor(), status.GetSkinShadowColor());
        PreviewModels.Shape(_model, status.GetClassID(), status.GetFace(), status.GetHairType(), status.GetHairColor());
        ORVPlayerCharacter.EquipInfo parts = ORVPlayerCharacter.createEquipInfo();
        // The own character is dressed from the item list with the dress-up items merged in;
        // another player only from the equipment in their record.
        ItemDataSet?[]? items = isOwn ? game.mergeDressUpLinkItemDataSet(game.m_itemList) : status.itemEquip;
        game.makeAttachEquipInfo(parts, items, status, checkDisableAttachId: !isOwn, useEquipBit: false, checkCategory: isOwn);
        _model.changeEquipAll(parts);
        Render.AttachModel(_model);
    }

    /// <summary>
    /// Until setViewModel has run there is no model, and the frame does nothing.
    /// </summary>
    protected override void Frame() => _model?.proceed(Game.m_oneFlameSpeed, LoadMilliseconds, JavaSystem.currentTimeMillisStatic(), loadModel: true);

    protected override void Destroyed()
    {
        // Detached first, so that the renderer does not hold a model that is already destroyed.
        Render.DetachModel();
        _model?.destroy(fromCreate: false);
    }
}
