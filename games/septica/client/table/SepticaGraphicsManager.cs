/*
 * Draws the cards with the shared deck graphics, using Septica's own deck.
 */
using septica;

namespace client;

public class SepticaGraphicsManager() : DeckGraphics(SepticaModelConfig.TYPE, SepticaModelUtil.loadCards);
