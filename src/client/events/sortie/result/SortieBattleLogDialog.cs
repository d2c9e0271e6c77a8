/*
 * Shows a sortie's totals and a grid of its members, strongest first. Initialize sorts the members
 * and starts the grid, which fills its rows through OnRefreshCallback. The close button and the
 * back button both end in OnClickClose, which plays the closing clip and then calls the handler
 * from SetCloseButtonHandler. That handler has to remove the window, since nothing here does.
 */
namespace Veylorn;

/// <summary>Ranks the members of a sortie by their damage.</summary>
public sealed class SortieBattleLogDialog : Component, IWindow
{
    const int MostRows = 30;

    [Ui] UIEndlessGrid _grid;
    [Ui] Label _labelDamage, _labelTotalPower;
    [Ui] Sprite _sprChainNumOne, _sprChainNumTen;
    [Ui] CardResourceManager _cardResourceMgr;
    [Ui] SortieIconController _iconContoroller;
    [Ui] ClipPlayer _animation;

    SortieCharaInfo[] _characterInfos = [];
    SortieInfo.ThemeSetting? _themeSetting;
    SceneObject? _refEffectLoop;
    SortieEvaluation _evaluation = SortieEvaluation.E_N;
    Action? _onClickClose;
    bool _isClosing;

    bool IWindow.IsOpen() => true;

    public void SetCloseButtonHandler(Action? onClick) => _onClickClose = onClick;

    /// <param name="effectIn">The result's sparks, as <paramref name="effectLoop"/>; they would fly over the window.</param>
    public void Initialize(
        int damage, int chainCount, SortieEvaluation evaluation, SortieCharaInfo[] rawdata, SortieInfo.ThemeSetting? themeSetting, SceneObject effectIn, SceneObject effectLoop)
    {
        (_themeSetting, _evaluation, _refEffectLoop) = (themeSetting, evaluation, effectLoop);
        effectIn.Active = effectLoop.Active = false;
        // Equal damage is ordered by totalParam. Only the first 30 get a row, while the total
        // power below still sums up everyone in rawdata.
        _characterInfos = [.. rawdata.OrderByDescending(static one => one.damageValue).ThenByDescending(static one => one.totalParam).Take(MostRows)];
        // The array must be set before this, as the callback reads it by index.
        _grid.Show<SortieBattleLogElement>(_characterInfos.Length, OnRefreshCallback);
        (_labelDamage.Text, _labelTotalPower.Text) = ($"{damage:#,0}", $"{rawdata.Sum(static one => one.totalParam):#,0}");
        UtilSortie.ShowChain(chainCount, _sprChainNumTen, _sprChainNumOne);
        _animation.Play("SortieBattleLogDialog_in");
    }

    public void OnClickClose()
    {
        if (_isClosing)
            return;
        Sfx.Play("SE_CANCEL");
        // Without a handler the window stays open and can be pressed again; with one, further
        // presses are ignored while the closing clip runs.
        _isClosing = _onClickClose is not null;
        if (_isClosing)
            StartRoutine(Close());
    }

    protected override void OnFrame()
    {
        // The back button is not even polled while a scene transition runs.
        if (SequenceManager.IsTransitionStateNone() && SequenceManager.PollBackButton(this))
            OnClickClose();
    }

    void OnRefreshCallback(SortieBattleLogElement row, int index)
    {
        row.Initialize(_cardResourceMgr, _iconContoroller);
        // The grid counts from 0, the shown place from 1: index 0 is place 1.
        row.SetCharaInfo(_characterInfos[index], index + 1, _themeSetting?.sp_list);
    }

    IEnumerator Close()
    {
        _refEffectLoop?.Active = _evaluation >= SortieEvaluation.A_M;
        _animation.Play("SortieBattleLogDialog_out");
        // The handler may destroy the window, so it has to wait until the clip has ended.
        yield return Wait.For(() => !_animation.IsPlaying());
        _onClickClose!();
    }
}
