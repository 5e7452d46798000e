/*
 * Checks how the client combines worn, tried-on and dress-up pieces into what is shown, and how
 * the equipment filter picks items. Worn builds small items whose slot, attach point and model are
 * known, and the expected results are written in those numbers. The filter tests need no game,
 * while the tests of worn pieces first set up a GameBench and keep it until they end.
 */
using Xunit;
using yxMobile;
using static orv3DEngine.ORVPlayerCharacter;

namespace ClientTests;

public sealed class EquipmentTests
{
    /// <summary>
    /// These are bit positions, not masks: Worn turns Head = 3 into the slot bit 1 &lt;&lt; 3 = 8.
    /// </summary>
    private const int RightHand = 1, Head = 3, Face = 9;

    private static readonly ItemDataSet s_hat = Worn(1, Head, attach: 4), s_cap = Worn(2, Head, attach: 4), s_sword = Worn(3, RightHand, ATTACH_ID_HND_R);

    [Fact]
    public void WhatIsTriedOnTakesThePlaceOfTheOwnItemUntilItIsTakenOff()
    {
        using GameBench bench = new();
        EquipCharacter character = new();
        character.setBaseEquip(sexType: 0, viewModel: null, [s_hat, s_sword], dressUps: null);
        Assert.Null(character.setEquip(s_cap, build: true));
        // setEquip hands back the piece it pushed out of the slot: null for the first try, then
        // the cap.
        Assert.Same(s_cap, character.setEquip(Worn(4, Head, attach: 4), build: true));
        character.changeBaseEquip([s_hat], dressUps: null);
        Assert.Equal([4], character.getAddEquipItemList()!.Select(static item => item.lItemId));
        // Item 4 is on the head by now, yet passing the cap removes it, so the match goes by slot.
        // The sword's slot has nothing tried on, hence False further down.
        Assert.True(character.removeEquip(s_cap, build: true));
        Assert.Null(character.getAddEquipItemList());
        Assert.Same(s_hat, character.findBaseEquipItem(Head));
        Assert.False(character.removeEquip(s_sword, build: true));
    }

    [Fact]
    public void AWholeGarmentKeepsItsSlotAndAnArmHidesItsHand()
    {
        using GameBench bench = new();
        ItemDataSet garment = Worn(5, Head, attach: 4);
        garment.nDressUpFlag = ItemDataSet.DressUpComposite;
        EquipInfo parts = new();
        int count = EquipCharacter.makeEquipInfo(parts, [garment, s_hat, s_sword, Worn(6, Face, attach: 5)], [new(ATTACH_ID_ARM_R, 70, 0, 1, 0, "")], sexType: 0,
            checkDisableAttachId: false, useEquipBit: true, checkCategory: true);
        // The garment (model 5) comes before the hat in the list and keeps the head, so model 1 is
        // missing. Arm model 70 is listed and sword model 3 is not.
        Assert.Equal("0:-1 4:5 5:6 2:70", string.Join(' ', parts.m_itemInfoTable.Take(count).Select(static part => $"{part!.m_attachId}:{part.m_modelId}")));
    }

    [Theory]
    [InlineData("", 0, false, false)]
    [InlineData("34,1,0", 34, true, false)]
    [InlineData("34,yes,1", 34, false, true)]
    [InlineData("many", 0, false, false)]
    public void AStoredFilterIsReadAndWhatIsNotOfferedCountsAsNone(string types, int bits, bool normal, bool use)
    {
        // The names know 3 but not 77, so the lower id falls back to -1. The text is read as bits,
        // normal, use, where "1" counts as true and "yes" does not.
        var setting = FilterWindowControl.FilterSetting.Restore(new Dictionary<int, string> { [3] = "ATK" }, upId: 3, downId: 77, types);
        Assert.Equal((3, -1, bits, normal, use),
            (setting.UpId, setting.DownId, setting.SelectedEquipPointBits, setting.IsFilterNormalItem, setting.IsFilterUseItem));
    }

    /// <param name="up">3 is attack, 12 guard; 40 is an effect that only the server names.</param>
    [Theory]
    [InlineData(3, -1, true)]
    [InlineData(12, -1, false)]
    [InlineData(3, 12, true)]
    [InlineData(12, 3, false)]
    [InlineData(-1, 13, true)]
    [InlineData(40, -1, true)]
    [InlineData(-1, 40, false)]
    [InlineData(-1, 41, true)]
    public void AFilterKeepsWhatRaisesOrLowersIt(int up, int down, bool isKept)
    {
        // Damage is raised by 5 and delay lowered by 3. With two ids one match is enough: (3, 12)
        // is kept for its damage, while (12, 3) fails on both sides.
        ItemDataSet item = new() { nEquipWeaponDmg = 5, nEquipWeaponDelay = -3 };
        item.m_dispEquipEffectParam.AddRange([new(40, "luck", 2, 0), new(41, "hunger", 0, -10)]);
        Assert.Equal(isKept, new FilterWindowControl.FilterSetting { UpId = up, DownId = down }.HasEffectParam(item));
    }

    /// <summary>
    /// The model id repeats the item id, so a model number in an expected string names its item.
    /// </summary>
    private static ItemDataSet Worn(int id, int point, int attach) =>
        new() { lItemId = id, nCategory = 1, nSrcEquipPointBit = 1 << point, nAttachId = attach, nEquipDispModelId = id, nEquipDispTextureId = 1 };
}
