/*
 * Open brings the window in and starts the Play routine, which sets out the heroes, holds for
 * ArrivalSeconds and, if nobody is still waiting, runs a cut-in before the music returns. The
 * button is enabled last, and Back and Close do nothing until then. The answer's value is ignored:
 * any answer dismisses and destroys the window, which is what the chart's sequence waits for.
 */
using static Veylorn.PanelClossDestinyCharacter;

namespace Veylorn;

/// <summary>The heroes whose stories cross at a node: who has just come, who waits, and who is still on the way.</summary>
public sealed class PanelClossDestinyWindow : AnswerWindow<bool>
{
    const float ArrivalSeconds = 2;

    /// <summary>The widths of the window and of one hero's place in it, by the number of heroes.</summary>
    static readonly int[] _createCharaWinsizeX = [780, 780, 780, 946, 1128, 1128, 1128], _createCharaSizeX = [300, 300, 300, 280, 270, 220, 180];

    [Ui] Sprite _spriteBase;
    [Ui] Grid _grid;
    [Ui] SceneObject _nullCutin;
    [Ui] Button _button;

    OneShotEffect? _panelClossDestinyClear;

    /// <summary>All have arrived.</summary>
    bool _complete;

    public void Open(QuestTreeData crossing)
    {
        Sfx.Play("SE_CHART_CROSS");
        BringIn(_ => Dismiss(true));
        StartRoutine(Play(crossing));
    }

    void CreateChara(QuestTreeData crossing)
    {
        // A missing list counts as empty, and the cap is 6 because the tables end at index 6. Four
        // heroes give a window 1128 wide with cells of 270.
        int[] heroes = [.. (crossing.x_hero_ary ?? []).Order().Take(_createCharaSizeX.Length - 1)];
        (_spriteBase.Width, _grid.CellWidth, _complete) = (_createCharaWinsizeX[heroes.Length], _createCharaSizeX[heroes.Length], true);
        ScreenCover.Shrink(_spriteBase.Object, _spriteBase.Width);
        foreach (var hero in heroes)
        {
            var row = DataManager.questTree.masterData.GetData(crossing.area_id, crossing.cell, hero);
            // The crossing's own hero is the new arrival whatever its row says. Another hero has
            // arrived if its row is active; an inactive or missing row means waiting.
            var motion = hero == crossing.hero_id ? AnimationType.NewArrive : row?.IsActive() == true ? AnimationType.Arrived : AnimationType.Wait;
            // A single waiting hero turns this false for good, and with it the cut-in.
            _complete &= motion != AnimationType.Wait;
            var figure = StoryFrame.Create<PanelClossDestinyCharacter>("Panel_ClossDestinyChar", _grid.Object);
            figure.Initialize(hero, heroes.Length, row?.is_accompany_hero ?? false);
            figure.PlayAnimation(motion);
        }
        _grid.Reposition();
    }

    void Chara_Start(QuestTreeData crossing)
    {
        CreateChara(crossing);
        // CreateChara must come first, as it settles _complete: the music goes silent ahead of the
        // cut-in, or else drops to 0.2.
        SoundManager.GetBgmPlayer().FadeOut(0.2f, volume: _complete ? 0 : 0.2f);
        Sfx.Play("SE_CHART_CHARA_FLASH");
    }

    void Cutin_Start()
    {
        Sfx.Play("SE_CHART_CLEAR");
        _panelClossDestinyClear = OneShotEffect.Play("StoryChart/Panel_ClossDestinyClear", _nullCutin);
    }

    Wait Cutin_Wait() => Wait.For(() => !_panelClossDestinyClear);

    IEnumerator Play(QuestTreeData crossing)
    {
        Chara_Start(crossing);
        yield return Wait.Seconds(ArrivalSeconds);
        if (_complete)
        {
            Cutin_Start();
            yield return Cutin_Wait();
        }
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
        _button.IsEnabled = true;
    }

    protected override void Close() => Back();

    protected override void Back()
    {
        if (_button.IsEnabled)
            Answer(false);
    }
}
