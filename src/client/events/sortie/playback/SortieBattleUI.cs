/*
 * Draws the chain counter, the running damage total and the skip button over the field.
 * PopUpChainCount shows one count, and CountUpCoroutine calls it for the counts not shown yet;
 * both lean on _lastChainNum. SetTotalDamageValue only stores a target, which a single
 * FollowDamage routine chases frame by frame. Initialize comes first, since it sets the skip
 * callback and rewinds the chain.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>What lies over the sortie's field: the chain's count and the skip button.</summary>
public sealed class SortieBattleUI : Component
{
    const float CountSeconds = 0.02f, NearEnough = 5;

    [Ui] SceneObject _skipBtnObj, _nullChainCutinRootTf;
    /// <summary>The digits, and their echo that swells and fades.</summary>
    [Ui] Sprite _chainNumSprite01a, _chainNumSprite10a, _chainNumSprite01b, _chainNumSprite10b;
    [Ui] ClipPlayer _chainAnim;
    [Ui] Label _totalDamageLabel;
    [Ui] SortieEnemyInfo _enemyInfo;

    /// <summary>For one digit and for two.</summary>
    Vector2[] _chainPositionOffset = [default, default];
    float _damageAddSpeed = 0.2f;

    Action? _skipButtonCallback;
    Routine? _damageUpdateCoroutine;
    int _lastChainNum;
    float _showDamageValue, _trueDamageValue;

    public void Initialize(Action skipButtonCallback)
    {
        (_skipButtonCallback, _lastChainNum) = (skipButtonCallback, 0);
        _enemyInfo.SetActiveUI(false);
        SkipButtonEnable(false);
    }

    public void SkipButtonEnable(bool enable) => _skipBtnObj.Active = enable;

    /// <summary>
    /// The chain comes back with the next count that PopUpChainCount accepts; the enemy's panel
    /// keeps its state.
    /// </summary>
    public void DisableAllUI() => _skipBtnObj.Active = _totalDamageLabel.Enabled = _chainAnim.Object.Active = false;

    public void PopUpChainCount(int chainNum, bool isSpChain)
    {
        // A lower count than the last is dropped, but an equal one passes, so CountUpCoroutine can
        // replay its final number with the special clip.
        if (chainNum < _lastChainNum)
            return;
        (_chainAnim.Object.Active, _lastChainNum) = (true, chainNum);
        _nullChainCutinRootTf.LocalPosition = new(_chainPositionOffset[chainNum > 9 ? 1 : 0], 0);
        UtilSortie.ShowChain(chainNum, _chainNumSprite10a, _chainNumSprite01a);
        UtilSortie.ShowChain(chainNum, _chainNumSprite10b, _chainNumSprite01b);
        _chainAnim.Restart(isSpChain ? "Sortie_ChainNumberEffect01" : "Sortie_ChainNumberEffect00");
    }

    /// <summary>Catches up after a skip.</summary>
    public IEnumerator CountUpCoroutine(int chainNum)
    {
        // With 3 shown and 6 asked for, this pops 4, 5 and 6, and then 6 again as the special one.
        for (var count = _lastChainNum + 1; count <= chainNum; count++)
        {
            PopUpChainCount(count, isSpChain: false);
            yield return Wait.Seconds(CountSeconds);
        }
        PopUpChainCount(chainNum, isSpChain: true);
    }

    public void SetTotalDamageValue(float value)
    {
        _trueDamageValue = value;
        // A running routine picks up the new target by itself; a second one would move the same
        // number twice in a frame.
        if (_damageUpdateCoroutine is not { IsDone: false })
            _damageUpdateCoroutine = StartRoutine(FollowDamage());
    }

    IEnumerator FollowDamage()
    {
        while (MathF.Abs(_trueDamageValue - _showDamageValue) > NearEnough)
        {
            // At 60 frames a second this closes a little under a fifth of the gap: from 0 towards
            // 1000 it shows about 195, then about 350. The steps keep shrinking, hence NearEnough
            // and the final jump.
            _showDamageValue += (_trueDamageValue - _showDamageValue) * MathF.Pow(_damageAddSpeed, 1 + Time.Delta);
            _totalDamageLabel.Text = $"{(int)_showDamageValue}";
            yield return null;
        }
        _totalDamageLabel.Text = $"{(int)(_showDamageValue = _trueDamageValue)}";
    }

    void OnClickSkipButton()
    {
        // Hidden before the callback runs, so that one showing of the button gives one skip.
        SkipButtonEnable(false);
        Sfx.Play("SE_CANCEL");
        _skipButtonCallback?.Invoke();
    }
}
