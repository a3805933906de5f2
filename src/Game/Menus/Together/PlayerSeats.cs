namespace Ferrowind;

/// The places of those who wait for a match, each with a light. All lights have the colour of their number.
public sealed class PlayerSeats : Component
{
    const float FreeSeat = 0.3f;
    const string Lights = "GUI/MultiPlayer/PlayerList", Off = "white";

    static readonly string[] colours = ["red", "pink", "orange", "yellow", "blue", "lblue", "lgreen", "green"];

    public Image[] lightImage = [];

    /// The places of the lights; free ones are dim.
    public CanvasGroup[] seats = [];
    public Text number = null!;

    /// Holds the rows.
    public RectTransform content = null!;

    Atlas? gameDataLoad;
    int taken;

    protected override void OnEnable()
    {
        gameDataLoad = AtlasManager.Instance.LoadAtlasAtPath(Lights);
        LightCircleImage(taken);
    }

    protected override void OnDisable()
    {
        AtlasManager.Instance.RemoveAtlas(Lights);
        (gameDataLoad, taken) = (null, 0);
    }

    /// Only so many may come.
    public void Offer(int places)
    {
        for (int i = 0; i < seats.Length; i++) seats[i].Object.Active = i < places;
        LobbyScreen.FitPlayers((RectTransform)Transform, places);
    }

    public void LightCircleImage(int count)
    {
        taken = count;
        number.Value = $"{count}/{seats.Count(seat => seat.Object.Active)}";
        CircleSprite(count, count >= 1 && count <= colours.Length ? colours[count - 1] : Off, Off);
    }

    void CircleSprite(int count, string colour, string white)
    {
        for (int i = 0; i < lightImage.Length; i++)
        {
            gameDataLoad?.AssignSprite(lightImage[i], i < count ? colour : white);
            seats[i].Alpha = i < count ? 1 : FreeSeat;
        }
    }
}
