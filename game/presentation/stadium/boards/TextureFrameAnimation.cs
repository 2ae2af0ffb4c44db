/*
 * Works through Programme, one entry per TimePerFrame, and turns the current mode into a texture
 * offset. Step counts down the time, NextStep picks the mode and row, and Move shifts the picture
 * every frame. LastOffset carries the horizontal position from frame to frame, while row and
 * verticalScroll give the vertical one.
 */
namespace ZazovaZido;

/// <summary>
/// The ribbon boards' programme: three rows that scroll, each followed by one that flashes between the sheet's halves, and then
/// two rows of the hosts' flag.
/// </summary>
public sealed class TextureFrameAnimation : SheetAnimation
{
    public enum ScrollMode { None, Horizontal, Vertical, Flash }

    /// <summary>
    /// The last value is the height of one row in a sheet of eight; it does not follow
    /// TextureGridHeight.
    /// </summary>
    const float kFirstXBank = 0, kSecondXBank = 0.5f, kVScrollWrapDivider = 0.125f;

    static readonly ScrollMode[] Programme =
    [
        ScrollMode.Horizontal, ScrollMode.Flash, ScrollMode.Horizontal, ScrollMode.Flash, ScrollMode.Horizontal, ScrollMode.Flash,
        ScrollMode.Vertical,
    ];

    public int TextureGridHeight = 8;
    public float TimePerFrame = 5, FlashRate = 0.2f;
    public bool VerticalIsUsa = true, ShowVertical = true;

    /// <summary>Widths of the sheet a second, and rows a second.</summary>
    public Vector2 ScrollSpeed = new(0.1f, 0.5f);

    ScrollMode mode;
    int row = -1, programmeIndex;
    float timeToNextStep, flashTimer, bankX, verticalScroll;

    /// <summary>
    /// Only fills the block; the renderers get the colour with the next offset that is written.
    /// </summary>
    public Color PrimaryColour
    {
        set
        {
            Block.Set("_ColorSwapG", value);
            Block.Set("_SecondaryColor", value);
        }
    }

    float RowFraction => row / (float)TextureGridHeight;

    /// <summary>
    /// Has to run while mode still holds the old entry.
    /// </summary>
    public void EndPreviousSequence()
    {
        if (mode == ScrollMode.Flash) bankX = kFirstXBank;
        if (mode != ScrollMode.Vertical) return;
        // The vertical entry covers two rows: it starts on row 6, this makes 7, and NextStep then
        // wraps to 0.
        row++;
        verticalScroll = 0;
    }

    protected override void Step()
    {
        timeToNextStep -= Time.Delta;
        // Adding to the remainder keeps the overshoot, so long frames cause no drift. TimePerFrame
        // must be above 0 or this never ends.
        while (timeToNextStep <= 0)
        {
            NextStep();
            timeToNextStep += TimePerFrame;
        }
        Move(Time.Delta);
    }

    void NextStep()
    {
        EndPreviousSequence();
        mode = Programme[programmeIndex];
        programmeIndex = (programmeIndex + 1) % Programme.Length;
        if (mode == ScrollMode.Vertical && !ShowVertical)
        {
            // Skips both flag rows: from 5 this makes 6, EndPreviousSequence in the nested call
            // makes 7, and that call goes on to row 0.
            row++;
            NextStep();
            return;
        }
        if (mode == ScrollMode.Vertical) bankX = VerticalIsUsa ? kFirstXBank : kSecondXBank;
        flashTimer = FlashRate;
        row = (row + 1) % TextureGridHeight;
        WriteOffset(bankX, 1 - RowFraction);
    }

    void Move(float seconds)
    {
        float x = LastOffset.X;
        if (mode == ScrollMode.Horizontal) x += ScrollSpeed.X * seconds;
        if (mode == ScrollMode.Vertical) verticalScroll = (verticalScroll + ScrollSpeed.Y * seconds) % 1;
        // With a FlashRate of 0.2, a frame of 0.5 seconds flips twice and ends on the same half.
        // FlashRate must be above 0.
        if (mode == ScrollMode.Flash)
            for (flashTimer -= seconds; flashTimer <= 0; flashTimer += FlashRate) x += kSecondXBank;
        WriteOffset(x % 1, 1 - (RowFraction + verticalScroll * kVScrollWrapDivider));
    }
}
