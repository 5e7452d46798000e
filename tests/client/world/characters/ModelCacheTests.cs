/*
 * Checks how parked characters are faded, found again, replaced and destroyed. A cache is filled
 * with add, aged with use and emptied with get, and the cases look at its slots, its delayed list
 * and the models themselves. The first case uses a loaded man and real frames; the others use bare
 * models, where a model number and a key are enough.
 */
using orv3DEngine;
using Xunit;

namespace ClientTests;

public sealed class ModelCacheTests : CharacterBench
{
    [Fact]
    public void AModelFadesOutWhereItStoodIsParkedAndComesBackAsItWas()
    {
        ModelCache cache = new(2, 10, useDelayDelete: true, isPoorMemory: false);
        ORVPlayerCharacter man = Man();
        // Taken off the troupe, the man is updated and drawn by the cache alone; he is put back
        // after get has returned him.
        Troupe.Members.Clear();
        cache.add(man, "look");
        Assert.Equal(1, cache.draw(isShow: true));
        Run(1, () =>
        {
            cache.update();
            cache.draw(isShow: true);
        });
        Assert.False(man.isActiveEngine());

        // Number and key must both match, so the same body with another look is not handed out.
        Assert.Null(cache.get(man.m_modelNo, "another look"));
        Assert.Same(man, cache.get(man.m_modelNo, "look"));
        Troupe.Members.Add(man);
        man.setActiveEngine(true);
        man.setVisible(true);
        Run(1);
        Assert.Equal(1, man.findLinkModel()!.getColorAlpha());
    }

    [Fact]
    public void AFullCacheTakesAGapThenATwinsSlotThenTheOldestButNeverAFreshOne()
    {
        ModelCache cache = new(2, 10, useDelayDelete: false, isPoorMemory: false);
        // The key string marks life: destroying a model clears it.
        ORVPlayerCharacter[] models = [.. ((int[])[1, 2, 3, 4, 4, 5]).Select(static n => new ORVPlayerCharacter { m_modelNo = n, m_keyString = "alive" })];
        bool[] taken = [cache.add(models[0], null), cache.add(models[1], null), cache.add(models[2], null)];
        Assert.Equal([true, true, false], taken);
        cache.use();
        cache.get(1, null);
        // Model 1 was taken out, so the first 4 fills its gap, the second 4 replaces that twin,
        // and 5 replaces the aged 2.
        Assert.True(cache.add(models[3], null) && cache.add(models[4], null) && cache.add(models[5], null));

        Assert.Equal([models[4], models[5]], cache.m_cache.Select(static slot => slot.m_sprite));
        // The refused model 3 is destroyed too, so add takes ownership even when it returns false.
        // Model 1 lives on because get handed it back to the caller.
        Assert.Equal([true, false, false, false, true, true], models.Select(static model => model.m_keyString is not null));
    }

    [Fact]
    public void WhatStaysTooLongWaitsOnTheListAndCanStillBeHadUntilItIsDestroyed()
    {
        ModelCache cache = new(4, lifeLimit: 2, useDelayDelete: true, isPoorMemory: false);
        Array.ForEach([1, 2, 3], n => cache.add(new() { m_modelNo = n }, null));
        cache.get(1, null);
        Array.ForEach([1, 2, 3], _ => cache.use());
        // With a life limit of 2, three uses leave both models in their slots and the fourth moves
        // them to the delayed list.
        Assert.Equal(2, cache.getCacheNum());
        cache.use();
        Assert.Equal((0, 2), (cache.getCacheNum(), cache.getDelayDeleteListSize()));
        // This get takes 2 off the delayed list, leaving 3 to be destroyed once 29.9 + 0.1 = 30
        // seconds have passed.
        Assert.NotNull(cache.get(2, null));

        cache.delayDeleteListProceed();
        Clock.Pass(29.9);
        Assert.False(cache.delayDeleteListProceed());
        Clock.Pass(0.1);
        Assert.True(cache.delayDeleteListProceed());
        Assert.False(cache.isExists(3, null));
    }
}
