/*
 * Gives the shared deck graphics this game's type and cards.
 */
using spades;

namespace client;

public class SpadesGraphicsManager() : DeckGraphics(SpadesModelConfig.TYPE, SpadesModelUtil.loadCards);
