namespace art;

/// <summary>Places sounds in time and between the ears. In a loop, what rings over the end goes on at the start.</summary>
internal sealed class StereoMix(double seconds, bool loops = false)
{
    private const int SAMPLES_PER_PAN_STEP = 32;

    /// <summary>Both ears in turn.</summary>
    public float[] samples { get; set; } = new float[2 * (int)(seconds * Tones.SAMPLES_PER_SECOND)];
    public bool loops { get; } = loops;
    public int length => samples.Length / 2;

    /// <summary>Pan -1 is left and 1 is right; a glide lets the sound travel.</summary>
    public StereoMix add(double[] sound, double at = 0, double gain = 1, Glide? pan = null)
    {
        int start = (int)(at * Tones.SAMPLES_PER_SECOND);
        double leftGain = 0;
        double rightGain = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % SAMPLES_PER_PAN_STEP == 0)
            {
                double angle = ((pan?.at((double)i / Tones.SAMPLES_PER_SECOND) ?? 0) + 1) * Math.PI / 4;
                (leftGain, rightGain) = (gain * Math.Cos(angle), gain * Math.Sin(angle));
            }
            int place = loops ? (start + i + length) % length : start + i;
            if (place >= 0 && place < length)
            {
                samples[2 * place] += (float)(leftGain * sound[i]);
                samples[2 * place + 1] += (float)(rightGain * sound[i]);
            }
        }
        return this;
    }
}
