/*
 * Fills one runner's line from its data and passes a press of the bet button, with its lane, to
 * the race manager.
 */
namespace Veylorn;

/// <summary>A runner's line on the odds board, or in the window for its bet.</summary>
public sealed class OddsPanel : Component
{
    const int MostShown = 999999;

    /// <summary>
    /// Indexed by the lane from 0, so there must be a colour for each of the manager's Lanes.
    /// </summary>
    static readonly Color[] LaneColors = [new(0.86f, 0.25f, 0.29f), new(0.24f, 0.45f, 0.84f), new(0.96f, 0.7f, 0.2f), new(0.33f, 0.68f, 0.3f), new(0.55f, 0.39f, 0.85f)];

    [Ui] Label _racerName, _odds, _review, _forecast, _bet, _laneLabel;
    [Ui] Sprite _laneSprite;
    [Ui] Picture _texture;
    [Ui] Button _BetButton;

    int _Lane;

    public Texture? Portrait => _texture.Texture;

    /// <summary>
    /// Odds come in tenths: 125 reads 12.5 and 30 reads 3.0.
    /// </summary>
    public static string OddsText(int tenths) => $"{tenths / 10}.{tenths % 10}";
    /// <summary>
    /// Caps only the text; the bet itself stays as it is.
    /// </summary>
    public static string BetText(int bet) => $"{Math.Min(bet, MostShown)}";

    /// <param name="mayBet">None for a line without a button.</param>
    public void Show(RaceCharacter racer, Texture? portrait, bool? mayBet)
    {
        (_Lane, _laneLabel.Text, _laneSprite.Color, _texture.Texture) = (racer._laneNum, $"{racer._laneNum + 1}", LaneColors[racer._laneNum], portrait);
        (_racerName.Text, _odds.Text, _review.Text, _forecast.Text) = (racer.racerName, OddsText(racer._oddsNum), racer._comment, racer._forecast);
        (_BetButton.Object.Active, _BetButton.IsEnabled) = (mayBet is not null, mayBet == true);
        setBet(racer.betNum);
    }

    public void setBet(int bet) => _bet.Text = BetText(bet);

    void OnBetButton()
    {
        // The press is dropped when there is no race or while the race ignores input.
        if (CasinoRaceManager.Get() is { isIgnoreInput: false } race)
            race.OnBetButton(this, _Lane);
    }
}
