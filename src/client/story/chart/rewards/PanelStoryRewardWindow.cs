namespace Veylorn;

/// <summary>The frame around the lasting rewards for the chapters of the third story, and what it shows over their list.</summary>
public sealed class PanelStoryRewardWindow : DialogBase
{
    public const string TutorialKey = "TutorialStoryReward";

    [Ui] PanelStoryRewardNormal _panelRewardWindow;
    [Ui] SceneObject _nullEffect, _nullCommonDialog;

    Action<bool>? _callback;
    PanelGetItem? _itemGetEffect, _greatItemGetEffect;
    PanelStoryChartDialog? _storyChartDialog;

    /// <summary>From its opening until it begins to close.</summary>
    public bool onShow { get; private set; }

    public bool IsGreatEffectEnd => _greatItemGetEffect?.IsEffectEnd() ?? true;

    protected override bool TakesBackKey => onShow && !_panelRewardWindow.IsEffectPlaying;

    /// <param name="offersWays">Rewards that are still to be won lead to their story. Not while the map has more to tell.</param>
    public static PanelStoryRewardWindow Create(SceneObject parent, bool offersWays)
    {
        var window = StoryFrame.Create<PanelStoryRewardWindow>("Panel_StoryRewardWindow", parent);
        window._panelRewardWindow.Initialize(window, offersWays);
        return window;
    }

    public static PanelCommonDialog ShowTutorialStoryReward(SceneObject owner, SceneObject parent, Action? callback)
    {
        const string hint = "第3部主線故事章節過關後\n可以獲得特別報酬「Veylorn的祝福」！\n\n在畫面右側的「[c][CD143C]章節過關報酬[/c][-]」\n確認可以獲得的報酬吧！";
        return PanelCommonDialog.Ask(parent, hint, _ =>
        {
            if (!owner)
                return;
            LocalSettings.Set(TutorialKey, 1);
            callback?.Invoke();
        }, title: "章節過關報酬", okSound: "SE_FIX");
    }

    /// <param name="callback">Hears that it closes. During the tutorial it does so at once, unseen.</param>
    public void OnSelectReward(Action<bool> callback)
    {
        if (onShow)
            Dismiss(false);
        else if (SequenceManager.IsTutorial())
            callback(false);
        else
        {
            (_callback, onShow) = (callback, true);
            BringIn();
            _panelRewardWindow.BringIn();
        }
    }

    public override void Dismiss(bool destroy)
    {
        if (!onShow)
            return;
        onShow = false;
        _panelRewardWindow.Dismiss();
        base.Dismiss(destroy);
        _callback?.Invoke(false);
    }

    /// <returns>Ends when the player has read it.</returns>
    public Wait ShowErrorDialog(string text)
    {
        var dialog = PanelCommonDialog.Ask(_nullCommonDialog, text, okSound: "SE_FIX");
        return Wait.For(() => !dialog);
    }

    /// <returns>Ends when the player has read it.</returns>
    public Wait ShowRewardGetDialog(string text, string buff, int hero)
    {
        _storyChartDialog = StoryFrame.Create<PanelStoryChartDialog>("Panel_StoryChartDialog", _nullCommonDialog);
        _storyChartDialog.CreateDialog("章節通關報酬", text, buff, hero);
        return Wait.For(() => !_storyChartDialog);
    }

    /// <summary>The plain showing of an item, over the list.</summary>
    public PanelGetItem CreateItemGetEffect() =>
        _itemGetEffect ? _itemGetEffect : _itemGetEffect = PanelGetItem.Create(_nullEffect, PanelGetItem.Type.Get1, isMultiple: false)!;

    public void ShowGreatRewardGetDialog(ItemDetail item)
    {
        if (!_greatItemGetEffect)
            _greatItemGetEffect = PanelGetItem.Create(_nullEffect, PanelGetItem.Type.Get2, isMultiple: false)!;
        _greatItemGetEffect.InitEffect(item, "全達成報酬已送至禮物箱！");
        _greatItemGetEffect.SetEffect();
    }

    public void DestroyGreatEffect()
    {
        _greatItemGetEffect?.DestroyEffect();
        _greatItemGetEffect = null;
    }

    void OnTapBG()
    {
        if (TakesBackKey && !IsPlayingTween)
            Dismiss(true);
    }

    protected override void OnBackKey() => Close();

    protected override void Close()
    {
        if (!TakesBackKey)
            return;
        Sfx.Play("SE_TOUCH");
        Dismiss(true);
    }
}
