using System.Collections;

namespace Veylorn;

/// <summary>Reveals the runes of a draw, one after the other.</summary>
public sealed class PanelGetRunesEffect : Component
{
    const string Band = "Result_RunGet";
    const float RuneEffectStartWaitTime = 1, RuneEffectIntervalTime = 0.5f;

    [Ui] ClipPlayer _getAnimation;
    [Ui] Grid _grid;

    readonly List<GetEffectRune> _effectRuneList = [];
    CardResourceManager _resourceManager = null!;
    Routine? _reveal;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager) => _resourceManager = resourceManager;

    public void SetRunes(int[] runeIds)
    {
        _effectRuneList.Resize(runeIds.Length, GetEffectRune.TemplatePath, _grid.Object);
        foreach (var (cell, id) in _effectRuneList.Zip(runeIds))
        {
            cell.Initialize(Object, _resourceManager);
            cell.SetRune(DataManager.rune.GetRuneData(id));
        }
        _grid.Reposition();
    }

    public void Play()
    {
        _getAnimation.Play(Band);
        _reveal = StartRoutine(Reveal());
    }

    public bool IsFinished() => _reveal is { IsDone: true } && _effectRuneList.TrueForAll(cell => cell.IsFinished());

    public void Skip()
    {
        _reveal?.Stop();
        _getAnimation.Stop();
        _getAnimation.Sample(Band, _getAnimation[Band]!.Length);
        _effectRuneList.ForEach(cell => cell.Skip());
    }

    IEnumerator Reveal()
    {
        yield return Wait.Seconds(RuneEffectStartWaitTime);
        foreach (var cell in _effectRuneList)
        {
            if (cell != _effectRuneList[0])
                yield return Wait.Seconds(RuneEffectIntervalTime);
            cell.Play();
        }
    }

    void CallPlayJingle() => SoundManager.GetSePlayer().PlaySE("JINGLE_KOKUIN_GET");
}
