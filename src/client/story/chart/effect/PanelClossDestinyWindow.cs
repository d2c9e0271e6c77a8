using static Veylorn.StoryFrame;

namespace Veylorn;

/// <summary>The heroes whose stories cross at a node: who has just come, who waits, and who is still on the way.</summary>
public sealed class PanelClossDestinyWindow : AnswerWindow<bool>
{
    /// <summary>The widths of the window and of one hero, by the number of heroes.</summary>
    static readonly (int Window, int Hero)[] Widths = [(780, 300), (780, 300), (780, 300), (946, 280), (1128, 270), (1128, 220), (1128, 180)];

    [Ui] Sprite _spriteBase;
    [Ui] Grid _grid;
    [Ui] SceneObject _nullCutin;
    [Ui] Button _button;

    public void Open(QuestTreeData crossing)
    {
        Sound("SE_CHART_CROSS");
        BringIn(_ => Dismiss(true));
        StartRoutine(Play(CreateChara(crossing)));
    }

    /// <returns>Whether all have arrived.</returns>
    bool CreateChara(QuestTreeData crossing)
    {
        int[] heroes = [.. (crossing.x_hero_ary ?? []).Order().Take(Widths.Length - 1)];
        (_spriteBase.Width, _grid.CellWidth) = Widths[heroes.Length];
        ScreenCover.Shrink(_spriteBase.Object, _spriteBase.Width);
        var isComplete = true;
        foreach (var hero in heroes)
        {
            var row = DataManager.questTree.masterData.GetData(crossing.area_id, crossing.cell, hero);
            var isHere = row?.IsActive() == true;
            isComplete &= isHere || hero == crossing.hero_id;
            StoryFrame.Create<PanelClossDestinyCharacter>("Panel_ClossDestinyChar", _grid.Object)
                .Initialize(hero, Widths[heroes.Length].Hero, row?.is_accompany_hero ?? false, isNew: hero == crossing.hero_id, isHere);
        }
        _grid.Reposition();
        return isComplete;
    }

    IEnumerator Play(bool isComplete)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.2f, volume: isComplete ? 0 : 0.2f);
        Sound("SE_CHART_CHARA_FLASH");
        yield return Wait.Seconds(2);
        if (isComplete)
        {
            Sound("SE_CHART_CLEAR");
            var cutIn = OneShotEffect.Play("StoryChart/Panel_ClossDestinyClear", _nullCutin);
            yield return Wait.For(() => !cutIn);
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
