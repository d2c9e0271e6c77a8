/*
 * Draws an honor title and reports taps on it. Initialize comes first, as it settles whether
 * words, effect and taps are in use; SetHonorData then loads the plate's picture, starts the
 * effect if the plate calls for one, and passes the words to SetPhrase for layout.
 */
namespace Veylorn;

/// <summary>An honor title wherever one is shown: its plate, and the three words on it.</summary>
public sealed class HonorPlateButton : Component
{
    public const string TemplatePath = "2D/Prefab/Honor/HonorPlate";
    const int LineBreakTotalPhraseNum = 8, PhraseFontSize = 30;

    [Ui] SceneObject _nullRoot, _effect, _cursor;
    [Ui] Picture _plateTexture;
    [Ui] Collider _touch;
    [Ui] Label _phrase;
    bool _usePhrase, _useEffect;
    Action<int>? _tapCallback;
    PlayerHonorData? _honorData;

    /// <summary>
    /// 0 when no title is set or the title has no plate.
    /// </summary>
    public int PlateId => _honorData?.plate?.id ?? 0;

    public static HonorPlateButton? Create(SceneObject? parent) => parent ? Resources.Instantiate<HonorPlateButton>(TemplatePath, parent) : null;

    /// <param name="callback">Gets the plate's id; without one the plate takes no taps.</param>
    public void Initialize(bool usePhrase, bool useEffect, Action<int>? callback, float scale)
    {
        (_usePhrase, _useEffect, _tapCallback) = (usePhrase, useEffect, callback);
        (_phrase.Object.Active, _effect.Active, _touch.Enabled) = (usePhrase, false, callback is not null);
        SetScale(scale);
    }

    public void SetActive(bool active) => _nullRoot.Active = active;
    public void SetScale(float scale) => _nullRoot.LocalScale = _nullRoot.LocalScale with { X = scale, Y = scale };
    public void SetCursorEnable(bool selected) => _cursor.Active = selected;
    public void PlayRarityEffect(bool play) => _effect.Active = play && _useEffect;

    /// <param name="title">None stands for the one that everybody begins with.</param>
    public void SetHonorData(PlayerHonorData? title)
    {
        _honorData = title ??= PlayerHonorData.CreateDefaultHonor();
        if (title.GetPlateBundleName() is not { Length: > 0 } picture)
        {
            DebugUtils.LogError("称号プレートのバンドル名がありません");
            return;
        }
        // A picture that is already showing is not loaded again.
        if (_plateTexture.Texture?.Name != picture)
        {
            _plateTexture.ShowBuiltIn(null);
            _plateTexture.LoadTextureFromBundle("Honor", picture);
        }
        if (title.plate!.GetPlateMaster() is { } plate)
            PlayRarityEffect(plate.IsNeedRarityEffect());
        SetPhrase(Word(title.top_word), Word(title.center_word), Word(title.tail_word));
        // Each new title clears the cursor, so a caller that wants it must call SetCursorEnable
        // afterwards, as the plate grid does.
        SetCursorEnable(false);

        static string Word(PlayerHonorPhraseData? slot) => slot?.GetPhrase(forList: false) ?? "";
    }

    public void SetPhrase(string top, string center, string tail)
    {
        if (!_usePhrase)
            return;
        // More than 8 characters go on two lines, with the tail on the second. Lengths 3, 2 and 5
        // make 10, so both lines hold 5; in a label 120 wide the size is min(30, 120 / 5) = 24. A
        // short phrase divides by 1 and so keeps 30 in any label at least that wide.
        var isLong = top.Length + center.Length + tail.Length > LineBreakTotalPhraseNum;
        var longestLine = isLong ? Math.Max(top.Length + center.Length, tail.Length) : 1;
        _phrase.FontSize = Math.Min(PhraseFontSize, _phrase.Width / longestLine);
        (_phrase.MaxLines, _phrase.Text) = isLong ? (2, $"{top}{center}\n{tail}") : (1, top + center + tail);
    }

    void OnTap()
    {
        // The plate under the cursor is the chosen one already, so tapping it does nothing.
        if (_cursor.Active)
            return;
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(PlateId);
    }
}
