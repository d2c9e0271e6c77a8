/*
 * Plays the sequence that credits newly cleared memories to the gauge. Play runs the whole of it
 * as a coroutine: it covers the screen, creates the panel, lets Fill go through the quests and
 * covers the screen again before destroying the panel. For each quest, ConditionIn stamps the
 * text, ArrowMove slides the arrow and GaugeUp advances _curGaugeIdx, so these three must keep
 * their order.
 */
namespace Veylorn;

/// <summary>Stamps the memories just found and lights their segments, over the whole screen.</summary>
public sealed class PanelHeroGaugeUp : Component
{
    const float ArrowSeconds = 0.4f;

    [Ui] ClipPlayer _animGaugeUp, _animUpEffect;
    [Ui] Label _labelQuestCondition;
    [Ui] HeroGauge _gauge;
    [Ui] SceneObject _nullClearIcon, _nullGaugeEffect;

    List<HeroSystemQuestInfo> _clearedQuestList = [];

    /// <summary>The last lit segment; -1 while none is.</summary>
    int _curGaugeIdx;
    bool _isGaugeMax, _isTouched;

    /// <summary>From covering the screen until it is covered again.</summary>
    /// <param name="ended">Hears whether the gauge is full.</param>
    public static IEnumerator Play(SceneObject parent, List<HeroSystemQuestInfo> quests, Action<bool> ended)
    {
        // A transition still under way has to end before a new cover can start.
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        yield return SequenceManager.Covered();
        var panel = Resources.Instantiate<PanelHeroGaugeUp>(PanelHeroSystem.Folder + "Panel_HeroGaugeUp", parent)!;
        panel.Initialize(quests);
        yield return panel.Fill();
        yield return SequenceManager.Covered(TransitionType.Fade);
        panel.Object.Destroy();
        // Called with the screen still covered, so the caller has to lift the cover.
        ended(panel._isGaugeMax);
    }

    /// <summary>
    /// The list must hold at least one quest, because the first one's text is shown at once.
    /// </summary>
    void Initialize(List<HeroSystemQuestInfo> quests)
    {
        // The total is never taken as less than the new quests, which keeps the start index at -1
        // or above. With 5 cleared, 2 of them new, and 8 segments, the index starts at 2, three
        // segments are lit, and the gauge is not full.
        var cleared = Math.Max(DataManager.quest.GetClearedHeroSystemQuests()?.Count ?? 0, quests.Count);
        (_clearedQuestList, _curGaugeIdx, _isGaugeMax) = (quests, cleared - quests.Count - 1, cleared >= _gauge.Count);
        _gauge.Show(_curGaugeIdx + 1);
        _labelQuestCondition.Text = quests[0].text ?? "";
        _animGaugeUp.Sample(_animGaugeUp.Default, 0);
    }

    IEnumerator Fill()
    {
        // The cover stays until the pictures are in.
        yield return ServedPicture.AllBelow(Object);
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        Sfx.Play("SE_KIKAN_MEMORI_CUTIN");
        yield return Played(_animGaugeUp, "HeroSystem_GaugeUpIn01");
        foreach (var (i, quest) in _clearedQuestList.Index())
        {
            yield return ConditionIn(quest, delay: i == 0 ? 0.3f : 0.5f);
            yield return ArrowMove();
            yield return GaugeUp();
        }
        yield return TouchPlease();
    }

    IEnumerator ConditionIn(HeroSystemQuestInfo quest, float delay)
    {
        (_labelQuestCondition.Text, _nullClearIcon.Active) = (quest.text ?? "", false);
        yield return Wait.Seconds(delay);
        _nullClearIcon.Active = true;
        Sfx.Play("SE_MISSION_CLEAR_QX3");
        yield return Played(_animGaugeUp, "HeroSystem_ConditionIn01");
    }

    IEnumerator ArrowMove()
    {
        _gauge.Arrow.Active = true;
        // With nothing lit there is no segment to slide from, and Show has already put the arrow
        // on the first. From index 2 it slides to segment 3; the index itself moves on in GaugeUp.
        if (_curGaugeIdx < 0)
            yield break;
        _gauge.Arrow.Move(_gauge.PlaceOf(_curGaugeIdx), _gauge.PlaceOf(_curGaugeIdx + 1), ArrowSeconds, 0, Curve.InOut);
        yield return Wait.Seconds(ArrowSeconds);
    }

    IEnumerator GaugeUp()
    {
        // The index is raised before the test, so with 8 segments the last is reached at 7. Only
        // then does the effect stay on and loop.
        var isLast = ++_curGaugeIdx >= _gauge.Count - 1;
        (_nullGaugeEffect.Active, _nullGaugeEffect.LocalPosition) = (true, _gauge.PlaceOf(_curGaugeIdx));
        Sfx.Play(isLast ? "SE_KIKAN_MEMORI_MAX" : "SE_KIKAN_MEMORI_CLEAR");
        yield return Played(_animUpEffect, isLast ? "HeroSystem_EffectGaugeUp02" : "HeroSystem_EffectGaugeUp01");
        _gauge.Show(_curGaugeIdx + 1);
        _nullGaugeEffect.Active = isLast;
        if (isLast)
            _animUpEffect.Play("HeriSystem_EffectGaugeLoop02");
    }

    IEnumerator TouchPlease()
    {
        // Clears taps made during the animation, so only a new one ends the wait.
        _isTouched = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _isTouched);
        SequenceManager.ShowTouchPlease(false);
    }

    /// <summary>
    /// The clip starts at the call itself; the returned wait only lasts until it stops.
    /// </summary>
    static Wait Played(ClipPlayer player, string clip)
    {
        player.Play(clip);
        return Wait.For(() => !player.IsPlaying(clip));
    }

    void OnTouchBg() => _isTouched = true;
}
